using Engine;
using Sdk.Core;

namespace Game.Events.Race;

/// <summary>Numbers the rivals of all races, and holds their nodes and their random numbers.</summary>
public sealed partial class AIManager : Manager<AIManager>
{
    public const string NPCNAME = "AI_";

    private int AIGID = 100_000;

    internal Random Random { get; } = new(Host.Random.Next());

    public static int GetAIGID() => ++Instance.AIGID;
}
