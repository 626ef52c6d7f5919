using Sdk.Core;

namespace Game.Rooms.Decorating;

/// <summary>
/// The hotel's reputation, which furniture raises. While no model is set, furniture earns no experience and nothing of it is
/// shown.
/// </summary>
public sealed class Reputation : Singletion<Reputation>
{
    public IReputation? Model { get; set; }

    /// <summary>A reputation level, the experience gathered in it, and what the next one needs: 0 at the highest.</summary>
    public readonly record struct Standing(int Level, int Have, int Need, bool HasReward);
}
