namespace Game.UI;

/// <summary>How a window lives beside the others.</summary>
public enum UIWindowType
{
    /// <summary>On the stack; closes the window on top when it opens.</summary>
    Normal = 0,

    /// <summary>On the stack, over the others.</summary>
    PopupTip = 1,

    /// <summary>A screen beside the stack.</summary>
    Fixed = 2,

    /// <summary>Over everything, beside the stack.</summary>
    SystemPopupTip = 3,
}
