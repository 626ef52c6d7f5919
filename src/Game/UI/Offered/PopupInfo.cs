using Engine.Drawing;

namespace Game.UI;

/// <summary>The text and actions of a message box. Title and picture are shown only in the box with a picture.</summary>
public sealed record PopupInfo
{
    public string title { get; init; } = "";

    public string content { get; init; } = "";

    public string? txtOk { get; init; }

    public string? txtCancel { get; init; }

    /// <summary>OK means to leave or to give something up, and is blue; the other answer goes on, and is green.</summary>
    public bool okLeaves { get; init; }

    public bool showCancel { get; init; }

    public bool showClose { get; init; } = true;

    public Action? onButtonOk { get; init; }

    /// <summary>In the box with a picture, its close button says this too.</summary>
    public Action? onButtonCancel { get; init; }

    /// <summary>A picture that was made at run time.</summary>
    public Sprite? picture { get; init; }

    /// <summary>A sprite by its path, or by atlas and name.</summary>
    public string imgPath { get; init; } = "";

    public string atlasName { get; init; } = "";

    public string imgName { get; init; } = "";

    /// <summary>Partners fill this and the next too. They change nothing: Escape closes a box that has a close button.</summary>
    public bool canBackClose { get; init; } = true;

    public string txtCount { get; init; } = "";
}
