using Game;
using SkiaSharp;
using Stage;

Options options;
try
{
    options = Options.Parse(args);
    if (!options.Headless)
        Window.Open("Brimble & Tolvar");
}
catch (Exception fault) when (fault is FormatException or NoDisplayException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

MainLoop.Run(static (surface, _) => surface.Canvas.Clear(SKColors.Black), options.Rehearsal);
Window.Close();
return Log.ErrorCount > 0 ? 1 : 0;
