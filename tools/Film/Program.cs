using Game.Tests;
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

using var play = new Performance(order.Casting);
using var crew = order.Out is null ? null : new Crew(play, order);
var endedProperly = play.PlayToEnd(crew is null ? null : crew.Watch);
var report = play.Report;
crew?.Wrap();
Console.WriteLine(report);
return endedProperly && !play.Errors.Any() ? 0 : 1;
