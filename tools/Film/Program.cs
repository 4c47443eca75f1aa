/*
 * Turns the command line into exit codes: 2 for arguments Order.Parse rejects, 1 for a failed
 * play, otherwise 0.
 */
using Tools;

Order order;
try
{
    order = Order.Parse(args);
}
catch (FormatException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}

if (order.SeeksHideouts)
{
    Hideouts.Run(order);
    return 0;
}
if (order.IsTour)
    return Tour.Run(order) ? 0 : 1;
var (wentWell, report) = Showing.Play(order);
Console.WriteLine(report);
return wentWell ? 0 : 1;
