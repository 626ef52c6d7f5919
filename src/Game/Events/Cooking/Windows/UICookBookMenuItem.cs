/*
 * Shows one group of recipes as a tab and hands its id to the callback when tapped. SetState reads
 * the lock from the model and is called again when a level is gained; ShowChosen only switches
 * between the On and Off looks.
 */
using Engine;
using Engine.UI;

namespace Game.Events.Cooking;

/// <summary>The tab of a group of recipes. A locked one can be browsed.</summary>
public sealed class UICookBookMenuItem : Component
{
    private int _groupId;

    private static CookingModel Contest => CookingModel.Instance;

    public static UICookBookMenuItem Create(GameObject parent, int groupId, Action<int> onchangeCookbook)
    {
        var tab = CookingLook.Make<UICookBookMenuItem>("UIBookItem", parent);
        tab._groupId = groupId;
        tab.Get<Button>()!.OnClick(() => onchangeCookbook(groupId));
        tab.SetState();
        return tab;
    }

    public void SetState()
    {
        var isLocked = !Contest.IsUnlockCookBookGroup(_groupId);
        Node.Find("Lock")!.Active = isLocked;
        // Groups count from 1 and icons from 0.
        CookingLook.Picture(Node, "Icon", CookingModel.ConfigBase!.LevelIcon[_groupId - 1], isLocked);
    }

    public void ShowChosen(int groupId)
    {
        Node.Find("On")!.Active = groupId == _groupId;
        Node.Find("Off")!.Active = groupId != _groupId;
    }
}
