using Engine;

namespace Game.Debug;

public enum GuiKind
{
    Space,
    Label,
    Value,
    Heading,
    Fold,
    Button,
    Toggle,
    Field,
    Search,
}

/// <summary>
/// One control as a pass laid it out. Its id stays the same from pass to pass, whatever comes or goes above it.
/// </summary>
public readonly record struct GuiCell(
    string Id,
    GuiKind Kind,
    string Text,
    int Line,
    float X,
    float Width,
    Color Tint,
    bool IsOn
);

/// <summary>What the developer did to a control: a click, or the text that she typed.</summary>
public readonly record struct GuiInput(string Id, string Text = "");
