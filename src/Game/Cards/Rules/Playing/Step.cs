namespace Game.Cards.Rules;

/// <summary>
/// One thing that happened, with the values it had at that moment. <see cref="Undone"/>: it was taken back,
/// show it backwards. What the other fields mean stands at each <see cref="StepKind"/>.
/// </summary>
public readonly record struct Step(StepKind Kind, Card? Card = null, Card? Other = null, int Amount = 0, bool Undone = false);
