using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>A picture that explains how levels bring stars and stars bring furniture. The next tap closes it.</summary>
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
