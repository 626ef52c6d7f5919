/*
 * Gives panels one static entry point for drawing rows. Fields and labels are passed on to a
 * single IGUITools, while layout scopes and tint act directly on Gui.Current. Indentation and
 * label width are static and thus shared by all panels. Scopes change the state of the running
 * pass, so they must be disposed within it, the innermost first, as using does.
 */
namespace Game.Debug;

/// <summary>
/// Draws whole rows, a name and its editor, into the running pass: what the panels call. Single cells of a row come from
/// <see cref="Gui"/>.
/// </summary>
public static partial class GUITools
{
    /// <summary>
    /// Inset for each level of depth: level 2 moves a row by 30.
    /// </summary>
    internal const int indentOffset = 15;
    internal const int toggleExtraIndent = 7;

    // The settings that all rows share. Anything that draws rows reads them here.
    internal static int indentLevel;
    /// <summary>
    /// Keeps its value until the next SetLabelWidth, even across panels, so a panel sets it before
    /// its first row, as DebugConsole does.
    /// </summary>
    internal static int labelWidth;

    private static readonly IGUITools tools = new GameGUITools();

    /// <summary>
    /// The caller must keep the position between passes, since each pass starts from it and writes
    /// the new one back.
    /// </summary>
    public static IDisposable Scroll(ref Vector2 position) => new GUIScroll(ref position);

    public static IDisposable HorizontalScope() => Gui.Current.Horizontal();

    /// <summary>
    /// A calculated width may fall below zero; it then counts as 0.
    /// </summary>
    public static IDisposable HorizontalScope(int width) => Gui.Current.Horizontal(Math.Max(width, 0));

    public static IDisposable VerticalScope(int width) => Gui.Current.Vertical(Math.Max(width, 0));

    public static IDisposable Color(Engine.Color color) => new GUIColor(color);

    public static IDisposable Indent() => tools.Indent();

    public static bool Foldout(bool foldout, string content) => tools.Foldout(foldout, content);

    public static void LabelField(string label) => tools.LabelField(label);

    public static void LabelField(string label, string label2) => tools.LabelField(label, label2);

    public static int IntField(string label, int value) => tools.IntField(label, value);

    public static long LongField(string label, long value) => tools.LongField(label, value);

    public static Enum EnumMaskField(string label, Enum enumValue) => tools.EnumMaskField(label, enumValue);

    public static Enum EnumPopup(string label, Enum enumValue) => tools.EnumPopup(label, enumValue);

    public static string TextField(string text) => tools.TextField(text);

    public static string? TextField(string label, string? text) => tools.TextField(label, text);

    public static string SearchField(string label, string text) => tools.SearchField(label, text);

    public static object? ObjectField(object? obj, Type objType) => tools.ObjectField(obj, objType);

    public static bool Toggle(string label, bool value) => tools.Toggle(label, value);

    public static float FloatField(string label, float value) => tools.FloatField(label, value);

    public static double DoubleField(string label, double value) => tools.DoubleField(label, value);

    public static void SetLabelWidth(int width) => tools.SetLabelWidth(width);

    public static int GetIndentLevel() => tools.GetIndentLevel();

    public sealed class GUIColor : IDisposable
    {
        /// <summary>
        /// Field initializers run before the constructor's body, so this holds the tint from before
        /// the change, and Dispose can restore it.
        /// </summary>
        private readonly Engine.Color orgColor = Gui.Current.Tint;

        public GUIColor(Engine.Color color) => Gui.Current.Tint = color;

        public void Dispose() => Gui.Current.Tint = orgColor;
    }

    public sealed class GUIScroll : IDisposable
    {
        /// <summary>
        /// Opened before BeginScroll, for the same reason of order: the position applies to the
        /// group that has just begun. Dispose closes that group.
        /// </summary>
        private readonly IDisposable lines = Gui.Current.Vertical();

        public GUIScroll(ref Vector2 position) => position = Gui.Current.BeginScroll(position);

        public void Dispose() => lines.Dispose();
    }
}
