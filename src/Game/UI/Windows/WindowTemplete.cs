namespace Game.UI;

/// <summary>The smallest window: copy it and its tree to begin a new one.</summary>
[WindowPath("Osk3UI/Common/WindowTemplete")]
public sealed class WindowTemplete : UIWindow
{
    protected override void PrivateAwake() => BindClick("Root/Back/CloseButton", () => Close());
}
