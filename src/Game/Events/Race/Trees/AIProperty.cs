namespace Game.Events.Race;

/// <summary>The bases of what participants know, and their chance test.</summary>
public static partial class AIProperty
{
    /// <summary>Rates are shares of this.</summary>
    public const int Whole = 10_000;

    /// <summary>The common values of the participants of one race.</summary>
    public abstract class IAIGlobalProperty;

    /// <summary>The values of one participant.</summary>
    public abstract class IRuntimeProrerty;

    /// <summary>Uses a random generator of its own, so that rivals do not change the game's deals and rewards.</summary>
    public static bool RandomCheck(int checkvalue, int total) => AIManager.Instance.Random.Next(total) < checkvalue;
}
