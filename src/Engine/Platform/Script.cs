using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Input;
using Engine.UI;

namespace Engine.Platform;

/// <summary>Plays the game like a person, from steps of one line each.</summary>
/// <param name="frame">Runs one frame; false once the game ends.</param>
/// <param name="save">Writes the present picture to a file.</param>
/// <param name="print">Prints the text of a step.</param>
public sealed partial class Script(Func<bool> frame, Action<string> save, Action<string> print)
{
    // Seconds that a step waits for its node, as a person waits for a window to open before she taps on it.
    private const float Patience = 5;

    // What the help lists. Run does the steps of this table; those that a game adds bring their own action.
    private static readonly List<(string Name, string Form, string Help)> Steps =
    [
        ("wait", "SECONDS", "lets the game run"),
        ("wait-for", "NODE [SECONDS]", "until it can be seen, 10 seconds at most"),
        ("tap", "NODE | X Y", "a node's name or path, or a place from the upper left of 1334 x 750"),
        ("point", "NODE | X Y", "moves the mouse there"),
        ("hold", "NODE | X Y", "a long press"),
        ("drag", "NODE | X Y to NODE | X Y", "presses, moves and lets go"),
        ("wheel", "NODE | X Y STEPS", "turns the mouse wheel, up is positive"),
        ("scroll-to", "NODE", "scrolls what it lies in until it is in the middle"),
        ("key", "NAME", "presses a key, as Escape"),
        ("type", "TEXT", "types on the keyboard"),
        ("see", "NODE", "fails unless it can be seen"),
        ("gone", "NODE", "fails while it can be seen"),
        ("text", "NODE \"TEXT\"", "fails unless it shows this text"),
        ("shot", "FILE.png", "takes a picture"),
        ("film", "START COUNT MILLISECONDS", "takes pictures START00.png, START01.png…, so far apart"),
        ("tree", "[NODE]", "prints the nodes"),
        ("quit", "", "ends the game"),
    ];

    private static readonly Dictionary<string, Action<string[]>> Own = [];

    /// <summary>True once the game or the script ended.</summary>
    public bool IsOver { get; private set; }

    /// <summary>All steps, with what they do.</summary>
    public static string Help =>
        string.Join('\n', Steps.Select(static step => $"  {step.Name + " " + step.Form, -36} {step.Help}"));

    /// <summary>Adds a step of the game's own, with one value.</summary>
    public static void Add(string name, string form, string help, Action<string> step) =>
        AddWithValues(name, form, help, values => step(
                values switch
                {
                    [] => "",
                    [var value] => value,
                    _ => throw Fail("this step takes one value; put several words in quotes"),
                }
            ));

    /// <summary>Adds a step of the game's own, with any number of values.</summary>
    public static void AddWithValues(string name, string form, string help, Action<string[]> step)
    {
        Steps.Add((name, form, help));
        Own[name] = step;
    }

    /// <summary>
    /// Does one step; throws a <see cref="ScriptException"/> when it fails. Empty lines and # comments do nothing.
    /// </summary>
    public void Run(string line)
    {
        var words = Words().Matches(line).Select(static word => word.Value.Trim('"')).ToArray();
        if (words.Length == 0 || words[0].StartsWith('#') || IsOver)
            return;
        var rest = words.AsSpan(1);
        switch (words[0], rest.Length)
        {
            case ("wait", 1):
                Wait(Number(rest[0]));
                break;
            case ("wait-for", 1 or 2):
                Until(rest[0], rest.Length > 1 ? Number(rest[1]) : 10, Nodes.WhyHidden);
                break;
            case ("tap", 1 or 2):
                Press(Place(ref rest), 0.05f);
                break;
            case ("point", 1 or 2):
                Pointer.Move(Place(ref rest));
                Frame();
                break;
            case ("hold", 1 or 2):
                Press(Place(ref rest), Pointer.LongPressTime + 0.1f);
                break;
            case ("drag", >= 3):
                Drag(rest);
                break;
            case ("wheel", 2 or 3):
                var over = Place(ref rest);
                Pointer.Wheel(over, new Vector2(0, Number(rest[0])));
                Frame();
                break;
            case ("scroll-to", 1):
                ScrollTo(rest[0]);
                break;
            case ("key", 1):
                Keys.Press(rest[0]);
                Frame();
                break;
            case ("type", > 0):
                Keys.Type(line.TrimStart()["type ".Length..].Trim().Trim('"'));
                Frame();
                break;
            case ("see", 1):
                Until(rest[0], Patience, Nodes.WhyHidden);
                break;
            case ("gone", 1):
                Until(rest[0], Patience, static path => Nodes.WhyHidden(path) is null ? "it can still be seen" : null);
                break;
            case ("text", 2):
                var text = rest[1];
                Until(rest[0], Patience, path => Nodes.WhyTextDiffers(path, text));
                break;
            case ("shot", 1):
                save(rest[0]);
                print(rest[0]);
                break;
            case ("film", 3):
                Film(rest[0], (int)Number(rest[1]), Number(rest[2]) / 1000);
                break;
            case ("tree", 0 or 1):
                print(Nodes.Describe(rest.Length > 0 ? Find(rest[0]) : Root.Node));
                break;
            case ("quit", 0):
                Host.Quit();
                Frame();
                break;
            case var (name, _) when Own.TryGetValue(name, out var step):
                step(rest.ToArray());
                Frame();
                break;
            default:
                throw Fail("no such step. There are:\n" + Help);
        }
    }

    /// <summary>Runs one frame without a step.</summary>
    public void Frame()
    {
        var goesOn = frame();
        if (!goesOn)
            IsOver = true;
    }

    private void Wait(float seconds)
    {
        for (var end = Time.RealNow + seconds - 0.001; Time.RealNow < end && !IsOver; )
            Frame();
    }

    private void Until(string path, float seconds, Func<string, string?> whyNot)
    {
        var end = Time.RealNow + seconds;
        while (whyNot(path) is { } reason)
        {
            if (Time.RealNow > end || IsOver)
                throw Fail(reason);
            Frame();
        }
    }

    private void ScrollTo(string path)
    {
        var node = Find(path);
        var around = node.Parent;
        while (around is not null && around.Get<ScrollView>() is null)
            around = around.Parent;
        if (around is null)
            throw Fail($"'{path}' lies in nothing that scrolls");
        around.Get<ScrollView>()!.ShowNode(node);
        Wait(0.5f);
    }

    private void Press(Vector2 pixel, float seconds)
    {
        Pointer.Move(pixel);
        Pointer.Down(pixel);
        Wait(seconds);
        Pointer.Up(pixel);
        Frame();
    }

    private void Drag(Span<string> words)
    {
        const int Moves = 15;
        var from = Place(ref words);
        if (words.Length > 0 && words[0] == "to")
            words = words[1..];
        var to = Place(ref words);
        Pointer.Down(from);
        for (var i = 1; i <= Moves; i++)
        {
            Frame();
            Pointer.Move(Vector2.Lerp(from, to, (float)i / Moves));
        }
        // The finger rests before it is lifted, so that the dragged node does not fly on.
        Wait(0.1f);
        Pointer.Up(to);
        Frame();
    }

    private void Film(string start, int count, float seconds)
    {
        for (var i = 0; i < count && !IsOver; i++)
        {
            save($"{start}{i:00}.png");
            Wait(seconds);
        }
        print($"{start}00.png to {start}{count - 1:00}.png");
    }

    /// <summary>Takes a place from the front of the words: two numbers, or a node that a tap can reach.</summary>
    private Vector2 Place(ref Span<string> words)
    {
        if (words.Length > 1 && TryNumber(words[0], out var x) && TryNumber(words[1], out var y))
        {
            words = words[2..];
            return Camera.Interface.CanvasToScreen(new Vector2(x, -y) + new Vector2(-0.5f, 0.5f) * Screen.BaseCanvas);
        }
        if (words.Length == 0)
            throw Fail("a place is missing");
        var path = words[0];
        words = words[1..];
        Until(path, Patience, Nodes.WhyOutOfReach);
        return Nodes.Middle(Nodes.Find(path)!);
    }

    private static GameObject Find(string path) => Nodes.Find(path) ?? throw Fail($"there is no node '{path}'");

    private static float Number(string word) => TryNumber(word, out var number) ? number : throw Fail($"'{word}' is no number");

    private static bool TryNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    private static ScriptException Fail(string reason) => new(reason);

    [GeneratedRegex("\"[^\"]*\"|\\S+")]
    private static partial Regex Words();
}
