using Engine;
using Engine.Animation;
using Game.Common;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// A box falls before a level and bursts open. Argument: a callback that gets the box at that moment, once, even if the window is
/// closed before.
/// </summary>
[WindowPath(UINameConst.LevelDeliveryUI)]
public sealed class LevelDeliveryController : UIWindow
{
    private Action? flyFromBox;

    public override bool IsLocked => true;

    [ClipCall]
    public void OnShowFlyObj() => Once.Run(ref flyFromBox);

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (Optional<Action<GameObject>>(objs, 0) is { } fly)
            flyFromBox = () => fly(GetItem("Root/MainUI/BoxGroup/Box02"));
        AudioManager.Instance.PlaySound("sfx_ui_Upgrade_Open_Box");
        Get<Animator>()!.Play("DeliverUI_appear", () => CloseWindowWithinUIMgr());
    }

    protected override void OnCloseWindow(bool destroy) => OnShowFlyObj();
}
