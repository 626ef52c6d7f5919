namespace Game.Cards.Rules;

/// <summary>
/// One event of a level, with the values that it had at that moment. <see cref="Undone"/> means that it was taken back, and is
/// shown backwards; <see cref="Payer"/> says what <see cref="StepKind.Coins"/> are for. The meaning of the other fields is
/// described at each <see cref="StepKind"/>.
/// </summary>
public readonly record struct Step(
    StepKind Kind,
    Card? Card = null,
    Card? Other = null,
    int Amount = 0,
    bool Undone = false,
    CoinSource Payer = CoinSource.Cards
);
