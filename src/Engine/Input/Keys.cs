namespace Engine.Input;

/// <summary>The keyboard. Escape is the back key; typed text goes to the field that has the focus.</summary>
public static class Keys
{
    /// <summary>A key went down, named as "Escape", "Return", "T".</summary>
    public static event Action<string>? Pressed;

    /// <summary>Text was typed.</summary>
    public static event Action<string>? Typed;

    /// <summary>Reported by the window, tools and tests.</summary>
    public static void Press(string key) => Pressed?.Invoke(key);

    /// <summary>Reported by the window, tools and tests.</summary>
    public static void Type(string text) => Typed?.Invoke(text);
}
