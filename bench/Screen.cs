/*
 * Starts an X server that keeps its picture in a file, and reads a row of pixels from that file to
 * tell whether something is shown. Programs are sent to it by its Name; Dispose ends the server
 * and removes its folder.
 */
using System.Diagnostics;
using System.Globalization;
using Microsoft.Win32.SafeHandles;

namespace Bench;

/// <summary>A display in memory whose pixels can be read while something plays on it.</summary>
internal sealed class Screen : IDisposable
{
    private const string Program = "/usr/bin/Xvfb";
    private const int Width = 1280, Height = 720;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    private readonly Process server;
    private readonly SafeFileHandle pixels;
    private readonly long line;

    public Screen()
    {
        // With -displayfd 1 the server picks a free display number itself and writes it to its
        // standard output.
        server = Process.Start(new ProcessStartInfo(Program, $"-displayfd 1 -screen 0 {Width}x{Height}x24 -fbdir {folder.FullName}")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Somebody must empty this pipe, or a talkative server would block once it is full.
        server.BeginErrorReadLine();
        // Waits for the number, which the server writes when it is ready for clients; the pixel
        // file can be opened after that.
        Name = ":" + int.Parse(server.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        pixels = File.OpenHandle(Path.Combine(folder.FullName, "Xvfb_screen0"), share: FileShare.ReadWrite);
        // Counted from the end, because a header of its own length stands before the pixels. 4 *
        // 1280 * 720 / 4 is 921,600 bytes, or 180 rows of 5,120, so this is row 540 of 720.
        line = RandomAccess.GetLength(pixels) - 4 * Width * Height / 4;
    }

    public static bool IsAvailable => File.Exists(Program);

    public string Name { get; }

    /// <summary>Looks along one line, below the pointer in the middle.</summary>
    public bool IsDark
    {
        get
        {
            var bytes = new byte[4 * Width];
            RandomAccess.Read(pixels, bytes, line);
            // A pixel has four bytes, of which the fourth carries no colour and is left out.
            for (var i = 0; i < bytes.Length; i += 4)
                if (bytes[i] + bytes[i + 1] + bytes[i + 2] > 0)
                    return false;
            return true;
        }
    }

    public void Dispose()
    {
        // The server must be gone before its folder is deleted, as it still writes to the file
        // there.
        pixels.Dispose();
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        folder.Delete(recursive: true);
    }
}
