namespace Game.Frame;

/// <summary>A command of the developer menu: its title, and what it does with the texts of the menu's two fields.</summary>
/// <remarks>A command refuses what was typed with a <see cref="FormatException"/>, whose sentence the menu shows.</remarks>
public record DebugCfg(string TitleStr, Action<string, string> ClickCallBack)
{
    public DebugCfg()
        : this("", static (_, _) => { }) { }

    /// <summary>
    /// A second line tells what the two fields mean. The line break may also be written as the two characters "\n".
    /// </summary>
    public string TitleStr { get; set; } = TitleStr;

    public Action<string, string> ClickCallBack { get; set; } = ClickCallBack;

    /// <summary>Whether the menu is out of the way afterwards.</summary>
    public bool ClosesMenu { get; init; }

    /// <summary>
    /// Whether the command works on the room or the bar, or leads away from them, so that it is refused anywhere else.
    /// </summary>
    public bool NeedsHome { get; init; }

    /// <summary>The title's first line, by which scripts call it.</summary>
    public string Name => Lines[0];

    public string Hint => Lines is [_, var hint] ? hint : "";

    /// <summary>A command that shows something: the menu closes behind it.</summary>
    public static DebugCfg Closes(string title, Action<string, string> run) => new(title, run) { ClosesMenu = true };

    /// <summary>The whole number in a field; any other text counts as 0.</summary>
    public static int NumberOr0(string input) => int.TryParse(input, out var number) ? number : 0;

    private string[] Lines => TitleStr.Split(["\n", "\\n"], 2, StringSplitOptions.TrimEntries);

    /// <summary>The whole number in a field; an empty field counts as <paramref name="ifEmpty"/>, where there is one.</summary>
    public static int Number(string input, int? ifEmpty = null, int least = 0, int most = int.MaxValue)
    {
        if (string.IsNullOrWhiteSpace(input))
            return ifEmpty ?? throw new FormatException("This command needs a number.");
        if (!int.TryParse(input, out var number))
            throw new FormatException($"'{input}' is no whole number.");
        return number >= least && number <= most
            ? number
            : throw new FormatException(
                most == int.MaxValue ? $"The number must be {least} or more." : $"The number must be from {least} to {most}."
            );
    }
}
