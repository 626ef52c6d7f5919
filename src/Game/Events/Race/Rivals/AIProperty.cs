namespace Game.Events.Race;

/// <summary>The bases of what participants know.</summary>
public static partial class AIProperty
{
    /// <summary>Rates are shares of this.</summary>
    public const int Whole = 10_000;

    /// <summary>The common values of the participants of one race.</summary>
    public abstract class IAIGlobalProperty;

    /// <summary>The values of one participant.</summary>
    public abstract class IRuntimeProrerty;
}
