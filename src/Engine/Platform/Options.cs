namespace Engine.Platform;

/// <summary>Reads a program's options from a table, and prints that table when something is missing or unknown.</summary>
public sealed class Options(string usage)
{
    private readonly List<(string Name, string Value, string Help, Func<string, bool> Take)> known = [];
    private readonly List<string> rest = [];

    /// <summary>The arguments that are no options, such as file names.</summary>
    public IReadOnlyList<string> Rest => rest;

    /// <summary>An option with a value; <paramref name="take"/> returns false when the value is invalid.</summary>
    public Options With(string name, string value, string help, Func<string, bool> take)
    {
        known.Add((name, value, help, take));
        return this;
    }

    /// <summary>An option without a value.</summary>
    public Options With(string name, string help, Action take) => With(name, "", help, _ =>
        {
            take();
            return true;
        });

    /// <summary>An option whose value is any text but an empty one.</summary>
    public Options WithText(string name, string value, string help, Action<string> take) => With(name, value, help, text =>
        {
            take(text);
            return text.Length > 0;
        });

    /// <summary>A width and height as "1334x750".</summary>
    public Options WithSize(Action<(int Width, int Height)> take) =>
        With("--size", "WxH", "size of the window, as 1334x750", text =>
        {
            var parts = text.Split('x');
            if (
                parts.Length != 2
                || !int.TryParse(parts[0], out var width)
                || !int.TryParse(parts[1], out var height)
                || width is < 100 or > 16384
                || height is < 100 or > 16384
            )
                return false;
            take((width, height));
            return true;
        });

    /// <summary>How the window is drawn.</summary>
    public Options WithRenderer(Action<bool> takeOpenGl) =>
        With("--renderer", "NAME", "draws with opengl or in memory; else the game chooses", name =>
        {
            takeOpenGl(name == "opengl");
            return name is "opengl" or "memory";
        });

    /// <summary>Reads the arguments; false when the program should end, with a sentence or the table already printed.</summary>
    public bool Read(string[] arguments, int restAtMost, out int exitCode)
    {
        exitCode = 0;
        for (var i = 0; i < arguments.Length; i++)
        {
            var argument = arguments[i];
            if (argument is "--help" or "-h")
            {
                Print(Console.Out);
                return false;
            }
            // The exit code of every refusal below.
            exitCode = 2;
            if (!argument.StartsWith("--", StringComparison.Ordinal))
            {
                rest.Add(argument);
                if (rest.Count > restAtMost)
                    return Refuse($"'{argument}' is one too many.");
                continue;
            }
            var option = known.Find(option => option.Name == argument);
            if (option.Take is null)
                return Refuse($"There is no option {argument}.");
            var value = "";
            if (option.Value.Length > 0)
            {
                i++;
                if (i == arguments.Length)
                    return Refuse($"{argument} needs a value.");
                value = arguments[i];
            }
            if (!option.Take(value))
                return Refuse($"'{value}' is no value for {argument}.");
        }
        exitCode = 0;
        return true;
    }

    private bool Refuse(string reason)
    {
        Console.Error.WriteLine(reason);
        Print(Console.Error);
        return false;
    }

    private void Print(TextWriter to)
    {
        to.WriteLine($"Usage: {usage}");
        foreach (var (name, value, help, _) in known)
            to.WriteLine($"  {name + " " + value, -18} {help}");
        to.WriteLine($"  {"--help", -18} shows this list");
    }
}
