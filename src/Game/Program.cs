using Game;
using Stage;

Options options;
try
{
    options = Options.Parse(args);
    if (options.Data is { } folder)
        DataFolder.Path = folder;
    if (options.Seed is { } seed)
        Chance.Seed(seed);
    if (!options.Headless)
    {
        if (!options.IsScripted)
            Window.FollowHabits();
        Window.Open("Brimble & Tolvar");
    }
}
catch (Exception fault) when (fault is FormatException or NoDisplayException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

Playbill.Post();
Scene.LoadsInBackground = !options.Headless;
Level.SetCurrentMode(options.Mode);
if (options.Scene is not null)
    PlayerManager.Seat(options.Players);
Scene.Load(options.Scene ?? nameof(Scenes.scene_start));
MainLoop.Run(View.Draw, options.Rehearsal);
Window.Close();
return Log.ErrorCount > 0 ? 1 : 0;
