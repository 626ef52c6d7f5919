/*
 * Shows a notice window that its close button and the back key both dismiss through the same
 * CloseWindowWithinUIMgr call.
 */
namespace Game.UI;

/// <summary>Says that something is still being built.</summary>
[WindowPath(UINameConst.UIInDeveloping)]
public sealed class UIInDevelopingController : UIWindow
{
    public override bool OnBackKey()
    {
        CloseWindowWithinUIMgr();
        return true;
    }

    protected override void PrivateAwake() => BindClick("BtnClose", () => CloseWindowWithinUIMgr());
}
