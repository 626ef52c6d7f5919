/*
 * Joins a skill with a pace, so that Simulation can play a kind's games and turn her moves into
 * seconds.
 */
using Game.Cards.Rules;

namespace Levels;

/// <summary>A computer player with a person's pace.</summary>
/// <param name="SecondsPerMove">Looking and tapping.</param>
public sealed record PlayerKind(string Name, CardPlayerSkill Skill, float SecondsPerMove)
{
    public static readonly PlayerKind Beginner = new("beginner", CardPlayerSkill.Beginner, 2.2f);

    /// <summary>Takes any card that fits.</summary>
    public static readonly PlayerKind Thoughtless = new("thoughtless", new CardPlayerSkill(Overlook: 0, Foresight: 0), 1.1f);
    public static readonly PlayerKind Average = new("average", CardPlayerSkill.Average, 1.5f);
    public static readonly PlayerKind Planner = new("planner", CardPlayerSkill.Strong, 1.8f);
    /// <summary>
    /// Must stay below the four fields, since static fields are set in written order. Report finds
    /// beginner and average here by place.
    /// </summary>
    public static readonly IReadOnlyList<PlayerKind> All = [Beginner, Thoughtless, Average, Planner];

    /// <summary>
    /// Records compare by value, so an equal copy of Planner also gets the planning player.
    /// </summary>
    public CardPlayer Hands(int seed) => this == Planner ? new Planner(seed) : new CardPlayer(Skill, seed);
}
