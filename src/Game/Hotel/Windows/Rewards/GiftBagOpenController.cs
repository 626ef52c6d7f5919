using Game.UI;

namespace Game.Hotel;

/// <summary>
/// Arguments: counts by item id; then, as far as given, the number of the box, what follows it, and where coins, diamonds, energy
/// and items fly.
/// </summary>
public sealed class GiftBagOpenController : HotelRewardBox
{
    /// <summary>Calls back once, also when there is nothing to show.</summary>
    public static void Show(IReadOnlyDictionary<int, int>? rewards, int boxType, Action? endAction = null) =>
        UIManager.Instance.OpenWindow<GiftBagOpenController>(
            UINameConst.GiftBagWindow,
            UIWindowType.PopupTip,
            rewards!,
            boxType,
            endAction!
        );

    /// <summary>Collects the rewards for a lesson, which may want to go on afterwards.</summary>
    public void OnClickClose(bool withGuideCheck)
    {
        // First, so that the box keeps her taps from the screen that the lesson is about to cover.
        if (withGuideCheck)
            Init(static () => HotelWorldGuideManager.Instance.CheckContinue());
        OnClickClose();
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Init(Optional<Action>(objs, 2));
        for (var i = 0; i < Targets.Length; i++)
            Targets[i] = Optional<Vector2?>(objs, 3 + i);
        var rewards = Optional<IReadOnlyDictionary<int, int>>(objs, 0);
        ShowBox(rewards?.Select(static each => (each.Key, each.Value)) ?? [], Optional(objs, 1, or: RedType));
    }
}
