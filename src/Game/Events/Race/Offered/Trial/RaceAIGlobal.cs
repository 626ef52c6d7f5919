namespace Game.Events.Race;

/// <summary>The rules of a trial race as a table would hold them. Rates and changes of pace are ten-thousandths.</summary>
public sealed class RaceAIGlobal
{
    public int ID;
    public int TotalCount;
    public int CompletionBuff;
    public int CompletionBuffTime;
    public int FirstRacebuff;
    public int FirstRacebuffTime;
    public int FirstRankBuff;
    public int SubRank;
    public int SubRankBuff;
    public int ItemBuffRate;
    public int ItemBuffValue;
    public int ItemBuffTime;
    public int StartBuffRate;
    public int StartBuffValue;
    public int StartBuffTime;
    public int RelifeBuffRate;
    public int RelifeBuffValue;
    public int RelifeBuffTime;
    public int ComboBuffRate;
    public int ComboBuffValue;
    public int ComboBuffTime;
}
