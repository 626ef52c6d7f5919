using System.Diagnostics;

namespace Bench;

/// <summary>A virtual screen with software OpenGL, which is the same on every machine.</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly Process? server;

    public VirtualScreen((int Width, int Height) room)
    {
        Set("LIBGL_ALWAYS_SOFTWARE", "1");
        Set("SDL_VIDEO_DRIVER", "x11");
        try
        {
            server = Process.Start(
                new ProcessStartInfo(
                    "Xvfb",
                    $"-displayfd 1 -screen 0 {Math.Max(room.Width, 1600)}x{Math.Max(room.Height, 1000)}x24 -nolisten tcp"
                )
                {
                    RedirectStandardOutput = true,
                    RedirectStandardError = true,
                }
            )!;
            Set("DISPLAY", ":" + server.StandardOutput.ReadLine());
        }
        catch (System.ComponentModel.Win32Exception)
        {
            Console.Error.WriteLine("Xvfb is missing: the figures come from this machine's own screen.");
        }
    }

    // Once for the programs started from here, once for the libraries in this one.
    private static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        SDL.SDL3.SDL_setenv_unsafe(name, value, 1);
    }

    public void Dispose() => server?.Kill();
}
