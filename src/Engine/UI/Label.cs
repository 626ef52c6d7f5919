using Engine.Drawing;

namespace Engine.UI;

/// <summary>Text: rich text with colour, size, bold, line break, inline sprite and link.</summary>
public sealed class Label : Graphic
{
    /// <summary>Looks a text key up; what is no key comes back unchanged. The game sets it.</summary>
    public static Func<string, string> Translate { get; set; } = static key => key;

    /// <summary>Looked up now and again after a change of language; what is no key shows as it stands.</summary>
    public string Key { get; set; } = "";

    /// <summary>Shown as it stands, never looked up.</summary>
    public string Text { get; set; } = "";

    /// <summary>Name of a text style: "title", "button", "number", "heading", "body", "hint".</summary>
    public string Style { get; set; } = "body";

    /// <summary>Size of the letters; 0 takes the style's.</summary>
    public float FontSize { get; set; }

    /// <summary>Place of the text in the rectangle.</summary>
    public TextAlign Align { get; set; } = TextAlign.Center;

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get; set; } = true;

    /// <summary>Makes the letters smaller until the text fits, down to half.</summary>
    public bool BestFit { get; set; } = true;

    /// <summary>Size that the text takes, at most as wide as given.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity) => default;

    /// <summary>A link in the text was clicked.</summary>
    public event Action<string>? LinkClicked;

    /// <summary>Tells the listeners about a link.</summary>
    internal void ClickLink(string link) => LinkClicked?.Invoke(link);

    /// <summary>After a change of language: all labels look their keys up again.</summary>
    public static void TranslateAll() { }

    /// <inheritdoc/>
    public override void Draw(Painter painter) { }
}
