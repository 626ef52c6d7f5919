namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIEntrance
{
    public static UIEntrance? Instance => Get();

    public static bool IsShow() => Contest.IsActivityActive();

    public void OnClickFromOutSide() => OnClick();
}
