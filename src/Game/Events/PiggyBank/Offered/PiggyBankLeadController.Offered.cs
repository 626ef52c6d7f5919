namespace Game.Events.PiggyBank;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
public sealed partial class PiggyBankLeadController
{
    public enum HotelPiggyBankOldManTipsState
    {
        OneDay1st = 0,
        OtherDay1st = 1,
        No1st = 2,
    }
}
