using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>The way from cards to furniture, until the next tap.</summary>
[WindowPath(UINameConst.UILackOfStarHelp)]
public sealed class UILackOfStarHelpController : UIWindow
{
    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake() => BindClick("Root", () => Close());
}
