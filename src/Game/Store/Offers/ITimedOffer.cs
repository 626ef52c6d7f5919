using Game.Config.General;

namespace Game.Store;

/// <summary>A row of the shop that is sold for a while: all that an offer's window and button need to know.</summary>
public interface ITimedOffer
{
    /// <summary>Whether it can be bought now.</summary>
    bool Available { get; }

    long SecondsLeft { get; }

    /// <summary>Null when the player's group has none that could be granted.</summary>
    Shop? Row { get; }

    /// <summary>For the common window and button; null when they show it as their trees are drawn.</summary>
    PackLook? Look => null;
}
