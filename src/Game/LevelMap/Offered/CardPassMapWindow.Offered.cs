using Engine;

namespace Game.LevelMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassMapWindow
{
    public int GetCurOpenPassId() => wonPassId > 0 ? wonPassId + 1 : 0;

    public int GetEnterPassId() => enterPassId;

    public GameObject? FindSelectPassFlagPoint() => road?.Flag.Parent;

    public void RemoveButton(ActivityButtonType btnType)
    {
        if (activityButtons.Remove(btnType, out var button))
            button.Destroy();
    }
}
