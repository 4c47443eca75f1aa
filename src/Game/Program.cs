/*
 * Starts the game from its command line, runs the main loop and turns the outcome into an exit
 * code. Options come first, since they choose the data folder, the seed, the mode and the first
 * scene. A headless run loads that scene directly; otherwise OpenWindow loads it in the
 * background.
 */
using Game;
using Stage;

const string Damaged = "The game can't begin: some of its files are missing or damaged.";

// Made before the try, so that the catch can still read IsScripted when parsing itself throws.
var options = new Options();
try
{
    options = Options.Parse(args);
    if (options.Data is { } folder)
        DataFolder.Path = folder;
    // The folder's path must be set before it is claimed.
    DataFolder.Claim();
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
catch (Exception fault)
{
    Console.Error.WriteLine(fault is FormatException or NoDisplayException ? fault.Message : fault);
    // After a double click nobody sees what is written there.
    if (fault is not FormatException && !options.IsScripted)
        Window.Tell(fault is NoDisplayException ? fault.Message : Damaged);
    return 1;
}

MainLoop.Run(View.Draw, options.Rehearsal);
if (MainLoop.HasGivenUp && !options.IsScripted)
    Window.Tell(Damaged);
Window.Close();
// Errors logged during play also give 1, even if the loop ended normally.
return Log.ErrorCount > 0 ? 1 : 0;

static void OpenWindow(string firstScene, bool asItWasLeft)
{
    if (asItWasLeft)
        Window.FollowHabits();
    Window.Open("Brimble & Tolvar", meanwhile: () =>
    {
        Atlas.Fit(Window.Height);
        Scene.LoadInBackground(firstScene);
    });
    using var icon = typeof(Playbill).Assembly.GetManifestResourceStream("icon.ico")!;
    Window.SetIcon(icon);
}
