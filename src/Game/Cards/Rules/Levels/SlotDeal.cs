namespace Game.Cards.Rules;

/// <summary>
/// What the running slot event puts into a level. The lists hold "count|weight" entries with weights out of 10000.
/// </summary>
public sealed record SlotDeal(IReadOnlyList<string> CardCounts, IReadOnlyList<string> DollarCounts, int BubbleDollars);
