namespace Game.Cards.Rules;

/// <summary>How well a computer player plays.</summary>
/// <param name="Overlook">Chance to miss a playable card.</param>
/// <param name="Foresight">0: takes any card that fits. 1: always the one that opens the most and keeps a run going.</param>
public sealed record CardPlayerSkill(float Overlook, float Foresight)
{
    public static readonly CardPlayerSkill Beginner = new(0.12f, 0.1f);
    public static readonly CardPlayerSkill Average = new(0.03f, 0.6f);
    public static readonly CardPlayerSkill Strong = new(0, 1);
}
