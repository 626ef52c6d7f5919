using Game.Cards.Map;
using Game.Rooms;
using Game.UI;
using Game.Wallet;

namespace Game.Tasks;

/// <summary>Leads from a task to where it can be done.</summary>
public static class TaskWay
{
    /// <summary>
    /// Opens the harvest or the next level over home. For decorating, the player is in the right place already, unless her room is
    /// finished: then she chooses another one.
    /// </summary>
    public static void Open(CardTaskEntity task)
    {
        if (task.taskTargetType == CardTaskTargetType.GetHarvestTotalCount)
            UIManager.Instance.OpenWindow(HavrestSureWindow.Path);
        else if (task.taskTargetType != CardTaskTargetType.DecorationCount)
            UIManager.Instance.OpenWindow(PassEnterTipWindow.Path);
        else if (RoomManager.Instance.CurrentInRoom is { IsComplete: true })
            UIRoomListPanelController.Show();
    }
}
