using Engine;
using Game.Common;
using Game.Frame;
using Game.UI;

namespace Game.Rooms;

/// <summary>The chest that a room pays when it is finished. A tap shows what it holds.</summary>
public sealed class RoomRewardBox : UIGameObjectWrapper
{
    private List<Reward> rewards = [];

    public RoomRewardBox(GameObject obj)
        : base(obj) => BindButton("", ShowTip);

    /// <summary>Shows the chest of that room until it is complete.</summary>
    public void UpdateRoomInfo(int roomId)
    {
        var data = RoomManager.Instance.GetRoom(roomId)?.Data;
        rewards = data is { IsShowComplete: false, IsAlreadyReward: false } ? Reward.Parse(data.RoomConfig.CompleteRewards) : [];
        GameObject!.Active = rewards.Count > 0;
    }

    private void ShowTip() =>
        TipBoxItemsController.ShowTip(
            "UI_decor_chest",
            rewards.ConvertAll(TipBoxItemsController.TipBoxItemInfo.Of),
            GameObject!,
            TipBoxItemsController.TipBoxItemDir.Up,
            new Vector2(0, -GameObject!.Size.Y / 2)
        );
}
