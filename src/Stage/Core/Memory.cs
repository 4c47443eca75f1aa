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
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var set))
            return;
        var change = (delegate* unmanaged[Cdecl]<int, int, int>)set;
        change(LargeBegins, 1 << 18);
        change(KeptAtTheEnd, 1 << 26);
    }
}
