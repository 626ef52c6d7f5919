namespace Game.Events.PiggyBank;

/// <summary>One link of a chain of banks.</summary>
public sealed class PiggyListConfig
{
    public int Id, PiggyConfigId, NextPiggyId;
    public string Desc1 = "";
}
