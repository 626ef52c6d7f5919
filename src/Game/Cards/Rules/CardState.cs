namespace Game.Cards.Rules;

/// <summary>The face of a card; layouts use <see cref="Back"/> and <see cref="ReturnNormal"/> (turns up while dealing).</summary>
public enum CardState
{
    Back = 0,
    Normal = 1,
    ReturnBack = 2,
    ReturnNormal = 3,
}
