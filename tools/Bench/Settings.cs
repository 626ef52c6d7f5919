using Engine;
using Engine.Platform;

namespace Bench;

/// <summary>The options of the command line; the game's own process reads the same.</summary>
public sealed class Settings
{
    private bool logs;

    /// <summary>The window that is measured; unless asked otherwise, as on a machine without a graphics card.</summary>
    public WindowOptions Window { get; private set; } = new() { Title = "Bench", OpenGl = false };

    /// <summary>The bench, and words that choose among its parts; without any, everything is measured.</summary>
    public IReadOnlyList<string> Words { get; private set; } = [];

    /// <summary>Null when the program should end, with the reason already printed.</summary>
    public static Settings? Read(string[] args)
    {
        var settings = new Settings();
        var options = new Options("Bench [options] [NAME [WORDS]]     without a name, everything is measured")
            .With("--log", "shows the game's log", () => settings.logs = true)
            .WithRenderer(openGl => settings.Window = settings.Window with { OpenGl = openGl })
            .WithSize(size => settings.Window = settings.Window with { Size = size });
        if (!options.Read(args, int.MaxValue, out _))
            return null;
        settings.Words = options.Rest;
        if (!settings.logs)
            Log.Sink = null;
        return settings;
    }
}
