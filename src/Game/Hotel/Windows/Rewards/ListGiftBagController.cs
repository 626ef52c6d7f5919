using Game.UI;

namespace Game.Hotel;

/// <summary>A gift box that opens and shows a list of rewards.</summary>
/// <remarks>Arguments: item ids, their counts, the number of the box and, if wanted, what follows it.</remarks>
public sealed class ListGiftBagController : HotelRewardBox
{
    /// <summary>Calls back once, also when there is nothing to show.</summary>
    public static void Show(IReadOnlyList<int> ids, IReadOnlyList<int> counts, int boxType, Action? endAction = null) =>
        UIManager.Instance.OpenWindow<ListGiftBagController>(
            UINameConst.GiftBagWindow,
            UIWindowType.PopupTip,
            ids,
            counts,
            boxType,
            endAction!
        );

    protected override void OnOpenWindow(object[] objs)
    {
        Init(Optional<Action>(objs, 3));
        ShowLists(objs);
    }
}
