using Sdk.Core;

namespace Game.Rooms.Decorating;

/// <summary>Until somebody gives it a model, furniture earns no experience and nothing speaks of it.</summary>
public sealed class Reputation : Singletion<Reputation>
{
    public IReputation? Model { get; set; }

    /// <summary>A level, the experience gathered in it, and what the next one needs: 0 at the top.</summary>
    public readonly record struct Standing(int Level, int Have, int Need, bool HasReward);
}
