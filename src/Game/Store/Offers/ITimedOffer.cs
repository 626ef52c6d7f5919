using Game.Config.General;
using Game.UI;

namespace Game.Store;

/// <summary>A row of the shop that is sold for a while: all that an offer's window and button need to know.</summary>
public interface ITimedOffer
{
    /// <summary>Whether it can be bought now.</summary>
    bool Available { get; }

    long SecondsLeft { get; }

    /// <summary>The same for its clocks: in full in the window, short on the button.</summary>
    string TimeLeft(bool inFull) => CommonUtils.FormatLongToTimeStr(SecondsLeft * 1000, inFull);

    /// <summary>Null when the player's group has none that could be granted.</summary>
    Shop? Row { get; }

    /// <summary>For the common window and button; null when they show it as their trees are drawn.</summary>
    PackLook? Look => null;
}
