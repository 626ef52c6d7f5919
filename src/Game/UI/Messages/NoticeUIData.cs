namespace Game.UI;

/// <summary>The text of a question or notice, and the actions of its buttons.</summary>
public sealed record NoticeUIData
{
    /// <summary>The text or its key.</summary>
    public string DescString { get; init; } = "";

    public bool HasOkButton { get; init; } = true;

    public Action? OKCallback { get; init; }

    /// <summary>A text or its key; without one the button says OK.</summary>
    public string? OKButtonText { get; init; }

    /// <summary>OK means to leave or to give something up, and is blue; the other answer goes on, and is green.</summary>
    public bool OKLeaves { get; init; }

    public bool HasCancelButton { get; init; }

    public Action? CancelCallback { get; init; }

    /// <summary>Without this text the button says No.</summary>
    public string? CancelButtonText { get; init; }

    public bool HasCloseButton { get; init; } = true;

    /// <summary>Closes at once, without popping out.</summary>
    public bool NoTweenClose { get; init; }

    /// <summary>True for a message that neither the back key nor closing all windows closes.</summary>
    public bool IsLockSystemBack { get; init; }

    /// <summary>Draws it in the fixed order 9999.</summary>
    public bool IsHighSortingOrder { get; init; }
}
