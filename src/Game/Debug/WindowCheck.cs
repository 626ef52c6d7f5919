using System.Text.RegularExpressions;
using Engine;
using Engine.UI;
using Game.Config;
using Game.UI;

namespace Game.Debug;

/// <summary>
/// Opens a window and returns what is wrong with it, a sentence for each fault: for the content test and the gallery.
/// </summary>
public static partial class WindowCheck
{
    // The first look comes early, because tips and curtains disappear soon. Most windows stop moving only later.
    private const int FramesToFirstLook = 30;
    private const int MostFramesToRest = 150;

    /// <summary>Opens the window without arguments. Checks that no node, sprite, clip, sound or text is missing.</summary>
    public static List<string> Bare(string path, Action frame)
    {
        var all = Watch(path, frame, faults =>
        {
            UIManager.Instance.OpenWindow(path);
            Run(frame, FramesToFirstLook);
            faults.AddRange(MissingTexts().Concat(TapCheck.MissingSounds()));
        });
        // A window may log that it was given no arguments: "expected (int), came ()".
        all.RemoveAll(static fault => fault.EndsWith("came ()", StringComparison.Ordinal));
        return all;
    }

    /// <summary>
    /// Opens the window with typical data. Every text must also be filled in and fit, the window must have the common finish, and
    /// every tap a sound. <paramref name="shown"/> is called when the window is best looked at.
    /// </summary>
    public static List<string> Sample(string name, Action frame, Action? shown = null) => Watch(name, frame, faults =>
        {
            var before = Shown();
            WindowSamples.Open(name);
            Run(frame, FramesToFirstLook);
            if (Shown().TrueForAll(before.Contains))
                faults.Add("opens nothing");
            Look();
            if (UIManager.Instance.OnlyThisUIOpen())
                return;
            Run(frame, MostFramesToRest - FramesToFirstLook);
            if (UIManager.Instance.OnlyThisUIOpen())
                return;
            Look();
            faults.AddRange(WindowFinish.FaultsOf(UIRoot.Instance.mRoot));
            faults.AddRange(TapCheck.Silent(frame));

            void Look()
            {
                faults.AddRange(OnScreen());
                shown?.Invoke();
            }
        });

    /// <summary>What is wrong with the texts and sounds of everything that is on the screen now.</summary>
    public static IEnumerable<string> OnScreen() =>
        MissingTexts().Concat(TapCheck.MissingSounds()).Concat(UnfitTexts()).Concat(MeetingTexts()).Concat(TapCheck.Covered());

    private static List<string> Watch(string name, Action frame, Action<List<string>> look)
    {
        using var log = new LogWatch(LogLevel.Warning);
        var faults = new List<string>();
        try
        {
            look(faults);
        }
        catch (Exception error)
        {
            Log.Error(name, error);
        }
        UIManager.Instance.ClearAllWindows();
        Run(frame, FramesToFirstLook);
        return [.. faults.Concat(log.Take()).Distinct().Select(fault => $"{name}: {fault}")];
    }

    private static List<Graphic> Shown() =>
        Root.Node.GetBelow<Graphic>().FindAll(static part => part is { Enabled: true, Alpha: > 0, Node.ActiveInTree: true });

    private static void Run(Action frame, int count)
    {
        for (var i = 0; i < count; i++)
            frame();
    }

    private static IEnumerable<string> MissingTexts() =>
        from label in Root.Node.GetBelow<Label>()
        where
            KeyForm().IsMatch(label.Key)
            && label.Text == label.Key.Replace("&key.", "", StringComparison.Ordinal)
            && !LocaleConfigManager.Instance.Has(label.Text, "en")
        select $"there is no text '{label.Key}'";

    private static IEnumerable<string> UnfitTexts() =>
        from label in Root.Node.GetBelow<Label>()
        where label is { Enabled: true, Node.ActiveInTree: true, Text.Length: > 0 } && !IsTyped(label)
        let fault = FaultOf(label)
        where fault is not null
        select $"\"{label.Text[..Math.Min(label.Text.Length, 60)].ReplaceLineEndings(" ")}\" {fault} ({label.Node.PathInTree})";

    // The letters of two texts in one window may not lie on each other, unless a picture between them hides the lower text.
    private static IEnumerable<string> MeetingTexts()
    {
        var shown = Shown();
        var texts = shown
            .Index()
            .Where(static part => part.Item is Label { Text.Length: > 0 })
            .Select(static part => (Place: part.Index, Label: (Label)part.Item, ((Label)part.Item).Letters))
            .ToList();
        return from lower in texts
            from upper in texts
            let window = lower.Label.Node.GetAbove<UIWindow>()
            where lower.Place < upper.Place && window is not null && window == upper.Label.Node.GetAbove<UIWindow>()
            let least = Vector2.Max(lower.Letters.Least, upper.Letters.Least)
            let most = Vector2.Min(lower.Letters.Most, upper.Letters.Most)
            where least.X < most.X && least.Y < most.Y
            where !IsCutOff(lower.Label.Node, (least + most) / 2) && !IsCutOff(upper.Label.Node, (least + most) / 2)
            where
                !shown[lower.Place..upper.Place]
                    .Exists(part => part is Image { Alpha: > 0.9f } && part.Node.Contains((least + most) / 2))
            select $"\"{lower.Label.Text}\" lies under \"{upper.Label.Text}\" ({upper.Label.Node.PathInTree})";
    }

    // Rows that a list has scrolled out of sight.
    internal static bool IsCutOff(GameObject node, Vector2 at)
    {
        for (var above = node.Parent; above is not null; above = above.Parent)
            if (above.Get<RectMask>() is { Enabled: true } && !above.Contains(at))
                return true;
        return false;
    }

    private static string? FaultOf(Label label)
    {
        if (label.Key.Length == 0 && KeyForm().IsMatch(label.Text))
            return "is a key without a text";
        if (Gap().IsMatch(label.Text))
            return "is not filled in";
        return label.Fits ? null : $"does not fit into {label.Node.Size.X:0} x {label.Node.Size.Y:0}";
    }

    private static bool IsTyped(Label label)
    {
        for (var node = label.Node; node is not null; node = node.Parent)
            if (node.Get<InputField>() is { } field)
                return field.Text.Length > 0;
        return false;
    }

    [GeneratedRegex(@"^(&key\.\S+|[A-Za-z][A-Za-z0-9]*(_[A-Za-z0-9]+)+)$")]
    private static partial Regex KeyForm();

    [GeneratedRegex(@"%s|%\{|\{[0-9]\}|\bUI_\w")]
    private static partial Regex Gap();
}
