namespace Game.Events.Race;

/// <summary>The rules of a trial race as a table would hold them. Rates and changes of pace are ten-thousandths.</summary>
public sealed class RaceAIGlobal
{
    public int ID, TotalCount, CompletionBuff, CompletionBuffTime, FirstRacebuff, FirstRacebuffTime, FirstRankBuff, SubRank, SubRankBuff;
    public int ItemBuffRate, ItemBuffValue, ItemBuffTime, StartBuffRate, StartBuffValue, StartBuffTime;
    public int RelifeBuffRate, RelifeBuffValue, RelifeBuffTime, ComboBuffRate, ComboBuffValue, ComboBuffTime;
}
