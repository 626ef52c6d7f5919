using Engine.Animation;
using Game.Common;

namespace Game.UI;

/// <summary>
/// Covers a change of the program's own states, of which the game has none: scenes have curtains. A picture over the whole screen,
/// without music or taps.
/// </summary>
[WindowPath(UINameConst.UITransition)]
public sealed class UITransitionController : UIWindow
{
    private const float Seconds = 3.5f;

    public override bool IsLocked => true;

    public static void Show() => UIManager.Instance.OpenWindow(UINameConst.UITransition);

    protected override void PrivateAwake() => isPlayDefaultOpenAudio = false;

    protected override void OnOpenWindow(object[] objs)
    {
        UIRoot.Instance.EnableTouch(false);
        AudioManager.Instance.StopAllMusic();
        GetItem("icon").Get<Character>()?.Play("carry");
        StopRoutines();
        StartRoutine(CommonUtils.DelayWork(Seconds, () => Close()));
    }

    protected override void OnCloseWindow(bool destroy) => UIRoot.Instance.EnableTouch(true);
}
