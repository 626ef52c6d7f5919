namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class GloabelMessageManager
{
    public static void ClearMsg() => handlers.Clear();
}
