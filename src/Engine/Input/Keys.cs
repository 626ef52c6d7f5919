namespace Engine.Input;

/// <summary>The keyboard. Escape is the back key; typed text goes to the field that has the focus.</summary>
public static class Keys
{
    /// <summary>A key went down, named as "Escape", "Return", "T".</summary>
    public static event Action<string>? Pressed;

    /// <summary>Text was typed.</summary>
    public static event Action<string>? Typed;

    /// <summary>Reported by the window, tools and tests; told in the next frame's input step.</summary>
    public static void Press(string key) => Pointer.Report(new PointerReport(PointerReport.What.Key, default, default, 0, key));

    /// <summary>Reported by the window, tools and tests; told in the next frame's input step.</summary>
    public static void Type(string text) => Pointer.Report(new PointerReport(PointerReport.What.Text, default, default, 0, text));

    /// <summary>True while somebody waits for text: only then does the system offer its help with typing.</summary>
    internal static bool IsTextWanted => Typed is not null;

    internal static void TellPressed(string key) => Pressed.Run(key);

    internal static void TellTyped(string text) => Typed.Run(text);

    internal static void Reset() => (Pressed, Typed) = (null, null);
}
