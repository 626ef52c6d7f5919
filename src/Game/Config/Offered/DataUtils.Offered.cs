namespace Game.Config.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class DataUtils
{
    public static bool IsIdValid(long id) => id > 0;

    public static int GetInvalidId() => -1;
}
