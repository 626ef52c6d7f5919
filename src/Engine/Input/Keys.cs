using Engine.UI;

namespace Engine.Input;

/// <summary>The keyboard. Escape is the back key. While a field has the focus, it gets all keys.</summary>
public static class Keys
{
    /// <summary>A key went down, named as "Escape", "Return", "T".</summary>
    public static event Action<string>? Pressed;

    /// <summary>Reported by the window, tools and tests; told in the next frame's input step.</summary>
    public static void Press(string key) => Pointer.Report(new PointerReport(PointerReport.What.Key, default, default, 0, key));

    /// <summary>Reported by the window, tools and tests; told in the next frame's input step.</summary>
    public static void Type(string text) => Pointer.Report(new PointerReport(PointerReport.What.Text, default, default, 0, text));

    /// <summary>The field that has the focus.</summary>
    internal static InputField? Field { get; set; }

    internal static void TellPressed(string key)
    {
        if (Field is { } field)
            field.Press(key);
        else
            Pressed.Run(key);
    }

    internal static void TellTyped(string text) => Field?.Type(text);

    internal static void Reset()
    {
        Pressed = null;
        Field = null;
    }
}
