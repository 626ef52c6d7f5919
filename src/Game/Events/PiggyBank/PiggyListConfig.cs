namespace Game.Events.PiggyBank;

/// <summary>One link of a chain of banks.</summary>
public sealed class PiggyListConfig
{
    public int Id;
    public int PiggyConfigId;
    public int NextPiggyId;
    public string Desc1 = "";
}
