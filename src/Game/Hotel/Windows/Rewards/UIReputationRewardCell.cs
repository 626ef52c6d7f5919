using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Hotel;

/// <summary>One reward of a reputation level: put it on a picture with a label "Count" below it.</summary>
public sealed class UIReputationRewardCell : Component
{
    /// <summary>An unknown item changes nothing.</summary>
    public void UpdateDisplay(int itemId, int itemNum)
    {
        if (HotelItemModel.Instance.GetItemConfigByID(itemId) is null)
            return;
        Node.GetOrAdd<Image>().Sprite = HotelItemModel.Instance.GetItemSprite(itemId);
        Node.Find<Label>("Count")?.Text = CommonUtils.GetItemNumText(itemId, itemNum);
        Node.Active = true;
    }

    public void Hide() => Node.Active = false;
}
