using Game.Cards.Rules;

namespace Levels;

/// <summary>Asks for some special cards.</summary>
/// <param name="Type">Their kind.</param>
/// <param name="Count">How many, or how many ropes.</param>
/// <param name="Depth">How many cards lie on each; they are spread evenly over the cards of this depth.</param>
/// <param name="Spots">Places instead: the nearest plain card is taken.</param>
/// <param name="Param">Countdown, cards added or share of coins.</param>
/// <param name="Conditions">What is asked for, in turn.</param>
public sealed record KindOrder(
    CardType Type,
    int Count,
    int Depth,
    IReadOnlyList<LayoutPoint> Spots,
    int Param,
    IReadOnlyList<Condition> Conditions
);
