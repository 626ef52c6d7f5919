using System.Diagnostics;

namespace Bench;

/// <summary>A screen in memory with software OpenGL: the same everywhere, and nobody has to watch.</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly Process? server;

    public VirtualScreen()
    {
        Environment.SetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE", "1");
        Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", "x11");
        try
        {
            server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1600x1000x24 -nolisten tcp")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            Environment.SetEnvironmentVariable("DISPLAY", ":" + server.StandardOutput.ReadLine());
        }
        catch (System.ComponentModel.Win32Exception)
        {
            Console.Error.WriteLine("Xvfb is missing: the figures come from this machine's own screen.");
        }
    }

    public void Dispose() => server?.Kill();
}
