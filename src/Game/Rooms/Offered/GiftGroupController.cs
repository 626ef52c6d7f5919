using Engine.Animation;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>A gift that opens by itself. No touch works until it has closed.</summary>
[WindowPath(UINameConst.GiftGroup)]
public sealed class GiftGroupController : UIWindow
{
    private const float Seconds = 1.3f;

    public void Init(Action? cb)
    {
        UIRoot.Instance.EnableTouch(false);
        // Touches must work again, also when something else closes the window first.
        Tweens
            .Delay(Seconds, () => CloseWindowWithinUIMgr(), Node)
            .OnKill(() =>
            {
                UIRoot.Instance.EnableTouch(true);
                cb?.Invoke();
            });
    }

    protected override void PrivateAwake() { }
}
