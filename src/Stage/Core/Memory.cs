using System.Runtime.InteropServices;

namespace Stage;

public static unsafe class Memory
{
    private const int KeptAtTheEnd = -1, LargeBegins = -3, MostStores = -8;

    /// <summary>
    /// Linux learns from large pieces that come and go to keep them for later. With the pictures of a few scenes that adds up to a hundred
    /// megabytes, so it is told to give them back. What small pieces leave free it keeps, or every frame would fetch it anew.
    /// That goes for each thread's store, and threads come and go, so there are only as many as can work at once.
    /// </summary>
    internal static void GiveBackLargePieces()
    {
        var change = (delegate* unmanaged[Cdecl]<int, int, int>)Find("mallopt");
        if (change is null)
            return;
        change(LargeBegins, 1 << 21);
        change(KeptAtTheEnd, 1 << 21);
        change(MostStores, Math.Min(Environment.ProcessorCount, 8) + 2);
    }

    /// <summary>
    /// Between scenes. What has survived two collections is left alone by those during play, which are then too short to be noticed.
    /// </summary>
    public static void Tidy()
    {
        GC.Collect();
        // Shapes of drawings give their memory back only when they are finalised.
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

        // Cutting pictures leaves holes in the stores.
        var trim = (delegate* unmanaged[Cdecl]<nuint, int>)Find("malloc_trim");
        if (trim is not null)
            trim(0);
    }

    private static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
        && NativeLibrary.TryGetExport(library, name, out var function) ? function : 0;
}
