using Engine;
using Game.Hotel;
using Game.UI;

namespace Game.Tasks;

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
        if (OnClickClose() && withGuideCheck)
            Init(static () => HotelWorldGuideManager.Instance.CheckContinue());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Init(objs.ElementAtOrDefault(2) as Action);
        for (var i = 0; i < Targets.Length; i++)
            Targets[i] = objs.ElementAtOrDefault(3 + i) as Vector2?;
        var rewards = objs.ElementAtOrDefault(0) as IReadOnlyDictionary<int, int>;
        ShowBox(rewards?.Select(static each => (each.Key, each.Value)) ?? [], objs.ElementAtOrDefault(1) as int? ?? RedType);
    }
}
