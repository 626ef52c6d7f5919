namespace Game.Cards.Rules;

/// <summary>Padlocks that together hold one mask shut; cards beyond the mask cannot be reached.</summary>
public sealed record PadLockData(int Id, float MaskX, CardInvalidDirect Side);
