namespace Game.Cards.Rules;

/// <summary>
/// The cards that the running slot event adds to a level. The lists hold "count|weight" entries with weights out of 10000.
/// </summary>
public sealed record SlotDeal(IReadOnlyList<string> CardCounts, IReadOnlyList<string> DollarCounts, int BubbleDollars);
