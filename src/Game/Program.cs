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

    Playbill.Post();
    var first = Playbill.Find(options.Scene);
    Level.SetCurrentMode(options.Mode);
    if (options.Scene is not null)
        PlayerManager.Seat(options.Players);

    Scene.LoadsInBackground = !options.Headless;
    if (options.Headless)
        Scene.Load(first);
    else
        OpenWindow(first, asItWasLeft: !options.IsScripted);
}
catch (Exception fault) when (fault is FormatException or NoDisplayException)
{
    Console.Error.WriteLine(fault.Message);
    // After a double click nobody sees what is written there.
    if (fault is NoDisplayException)
        Window.Tell(fault.Message);
    return 1;
}

MainLoop.Run(View.Draw, options.Rehearsal);
Window.Close();
return Log.ErrorCount > 0 ? 1 : 0;

static void OpenWindow(string firstScene, bool asItWasLeft)
{
    if (asItWasLeft)
        Window.FollowHabits();
    // The first pictures are cut while the window opens.
    Atlas.Fit(Window.Height);
    Scene.LoadInBackground(firstScene);
    Window.Open("Brimble & Tolvar");
}
