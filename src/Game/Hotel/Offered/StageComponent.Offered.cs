namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StageComponent
{
    public float ShowTimeDuration => TimeLast;

    public float RemainShowTimeDuration => RemainRunTime;
}
