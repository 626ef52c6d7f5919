namespace Game.UI;

/// <summary>How a window lives beside the others.</summary>
public enum UIWindowType
{
    /// <summary>Opens on the stack, and closes the window on top.</summary>
    Normal = 0,

    /// <summary>Opens on the stack, over the others.</summary>
    PopupTip = 1,

    /// <summary>A screen beside the stack.</summary>
    Fixed = 2,

    /// <summary>Over everything, beside the stack.</summary>
    SystemPopupTip = 3,
}
