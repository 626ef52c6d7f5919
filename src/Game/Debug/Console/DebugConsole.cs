/*
 * Draws the options for developers as a searchable list and carries out what is clicked.
 * Reflection collects the marked members once; each pass then filters and groups them, and draws a
 * property as an editor and a method as a button. Both act on DebugOptions.Current and leave their
 * result in the status text. Pins live in the preferences, so they outlast the panel.
 */
using System.Reflection;
using Engine;
using Engine.Data;

namespace Game.Debug;

/// <summary>Lists <see cref="DebugOptions"/> by category. Pinned options stand at the top, also after a restart.</summary>
public sealed class DebugConsole() : GuiPanel("Options")
{
    private const string PinsKey = "DebugPinnedOptions";
    private const int LabelWidth = 420;
    private const int SheetWidth = 900;
    private const int PinWidth = 64;

    private Vector2 scroll;
    private string search = "";
    private string answer = "";

    /// <summary>
    /// False sorts before true, so options without a category come last; OnGUI heads them "More".
    /// </summary>
    public static (MemberInfo Member, OptionAttribute Option)[] Options { get; } =
    [
        .. from member in typeof(DebugOptions).GetMembers()
        let option = TypeTools.GetAttribute<OptionAttribute>(member)
        where option is not null
        orderby option.Category.Length == 0, option.Category, option.Sort
        select (member, option),
    ];

    protected override string Status => answer;

    private static string[] Pins
    {
        // Member names contain no spaces, so joining and splitting by a space loses nothing.
        // Removing empty entries makes an empty preference mean no pins.
        get => Preferences.GetString(PinsKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => Preferences.SetString(PinsKey, string.Join(' ', value));
    }

    public static void Switch()
    {
        // The node's name is how the open console is found again, so it must be the same here and
        // where the node is made.
        if (Root.TryFind(nameof(DebugConsole)) is { } open)
            open.Destroy();
        else if (DebugModel.IsPastLoading)
            new GameObject(nameof(DebugConsole)).Add<DebugConsole>();
    }

    public static void DropPins() => Preferences.DeleteKey(PinsKey);

    protected override void OnGUI()
    {
        using var column = GUITools.VerticalScope(SheetWidth);
        using var view = GUITools.Scroll(ref scroll);
        GUITools.SetLabelWidth(LabelWidth);
        search = GUITools.SearchField("Search: ", search);
        var pins = Pins;
        // An empty search matches every label. A pinned option leaves its category, and as the
        // sort is stable, the other groups keep the order of Options.
        var groups = Options
            .Where(entry => entry.Option.Label.Contains(search, StringComparison.OrdinalIgnoreCase))
            .GroupBy(entry => pins.Contains(entry.Member.Name) ? "Pinned" : entry.Option.Category)
            .OrderBy(static group => group.Key != "Pinned");
        foreach (var group in groups)
        {
            Gui.Current.Heading(group.Key.Length > 0 ? group.Key : "More");
            foreach (var (member, option) in group)
                Draw(member, option, pins);
        }
    }

    private void Draw(MemberInfo member, OptionAttribute option, string[] pins)
    {
        using var named = Gui.Current.Named(member.Name);
        using var row = GUITools.HorizontalScope();
        if (member is PropertyInfo property)
            Edit(property, option);
        else
        {
            // The attribute is allowed on methods and properties only, so what is no property can
            // be cast to a method.
            GameGUITools.LayoutIndentedLabel(option.Label);
            if (Gui.Current.Button("Run", PinWidth * 2))
                Run((MethodInfo)member, option);
            Gui.Current.FlexibleSpace();
        }
        var isPinned = pins.Contains(member.Name);
        if (Gui.Current.Fold(isPinned ? "  unpin" : "  pin", PinWidth))
            Pins = isPinned ? [.. pins.Except([member.Name])] : [.. pins, member.Name];
    }

    private void Edit(PropertyInfo property, OptionAttribute option)
    {
        var value = property.GetValue(DebugOptions.Current);
        Gui.Current.IsReadOnly = !property.CanWrite;
        // What is neither bool nor int is cast to string, so an option property must have one of
        // these three types.
        object? edited = value switch
        {
            bool flag => GUITools.Toggle(option.Label, flag),
            int number => EditNumber(option, number),
            _ => GUITools.TextField(option.Label, (string?)value),
        };
        Gui.Current.IsReadOnly = false;
        // The setter runs only after a change, not on each pass.
        if (Equals(edited, value))
            return;
        property.SetValue(DebugOptions.Current, edited);
        answer = $"Set: {option.Label}";
    }

    private static int EditNumber(OptionAttribute option, int number)
    {
        // Calculating in double keeps a step from overflowing before the clamp. With a Max of 10
        // and an Increment of 5, "+" on 7 gives 12, which becomes 10.
        double edited = GUITools.IntField(option.Label, number);
        if (option.Increment > 0 && Gui.Current.Button("-", PinWidth))
            edited -= option.Increment;
        if (option.Increment > 0 && Gui.Current.Button("+", PinWidth))
            edited += option.Increment;
        return (int)Math.Clamp(edited, option.Min, option.Max);
    }

    private void Run(MethodInfo action, OptionAttribute option)
    {
        try
        {
            // A delegate lets a FormatException arrive as it is; MethodInfo.Invoke would wrap it,
            // and the catch below would miss it. The method must take no parameters and return
            // nothing.
            var run = action.CreateDelegate<Action>(DebugOptions.Current);
            run();
            answer = $"Done: {option.Label}";
            if (option.Closes)
                Node.Destroy();
        }
        catch (FormatException refusal)
        {
            answer = refusal.Message;
        }
    }
}
