using Game.Cards.Rules;

namespace Levels;

/// <summary>A computer player with a person's pace.</summary>
/// <param name="SecondsPerMove">Looking and tapping.</param>
public sealed record PlayerKind(string Name, CardPlayerSkill Skill, float SecondsPerMove)
{
    public static readonly PlayerKind Beginner = new("beginner", CardPlayerSkill.Beginner, 2.2f);
    public static readonly PlayerKind Average = new("average", CardPlayerSkill.Average, 1.5f);
    public static readonly PlayerKind Strong = new("strong", CardPlayerSkill.Strong, 1.1f);
    public static readonly IReadOnlyList<PlayerKind> All = [Beginner, Average, Strong];
}
