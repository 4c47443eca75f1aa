using System.Runtime.InteropServices;

namespace Stage;

internal static unsafe class Memory
{
    private const int KeptAtTheEnd = -1, LargeBegins = -3;

    /// <summary>
    /// Linux learns from large pieces that come and go to keep them for later. With the pictures of a few scenes that adds up to a hundred
    /// megabytes, so it is told to give them back. What small pieces leave free it keeps, or every frame would fetch it anew.
    /// </summary>
    public static void GiveBackLargePieces()
    {
        var change = (delegate* unmanaged[Cdecl]<int, int, int>)Find("mallopt");
        if (change is null)
            return;
        change(LargeBegins, 1 << 18);
        change(KeptAtTheEnd, 1 << 26);
    }

    /// <summary>Between scenes: each thread that has cut pictures has a store of its own, with the holes that they left.</summary>
    public static void GiveBackWhatIsFree()
    {
        var trim = (delegate* unmanaged[Cdecl]<nuint, int>)Find("malloc_trim");
        if (trim is not null)
            trim(0);
    }

    private static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
        && NativeLibrary.TryGetExport(library, name, out var function) ? function : 0;
}
