using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>Everything that a level needs from the game around it: wallet, save, statistics and windows.</summary>
public interface IHotelHost
{
    /// <summary>The level of a facility or of goods; null while the player does not own it.</summary>
    int? LevelOf(int itemId);

    /// <summary>True from the start of a level until the player has left it.</summary>
    bool IsInTheGame { get; }

    /// <summary>True while a window sells a second chance, which may be another than the game's own.</summary>
    bool IsBuyingChance { get; }

    /// <summary>Which level is to be played, and how.</summary>
    LevelTerms GetTerms();

    /// <summary>Notes that the level begins, and charges the entry.</summary>
    void Enter(HotelLevelCollection level);

    /// <summary>Tells the level's story, if it has one.</summary>
    void TellStory(HotelLevelCollection level, Action told);

    /// <summary>Shows what is new in the hotel, and the goal.</summary>
    void Introduce(Action shown);

    /// <summary>
    /// Spends a booster, which comes back as <see cref="HotelLevelCollection.OnItemUse"/>. A gift is given first.
    /// </summary>
    void Spend(HotelLevelCollection level, int itemId, bool gift);

    /// <summary>Called when the level is about to be lost. It waits for a second chance, or for the player to give up.</summary>
    void Offer(HotelLevelCollection level);

    /// <summary>Pays the result and saves it.</summary>
    void Settle(HotelLevelCollection level, LevelOutcome outcome);

    void ShowResult(HotelLevelCollection level);

    /// <summary>Sends an event to the level's screen and the lessons.</summary>
    void Raise(BaseEvent message);

    /// <summary>Sends an event to the statistics, with this level's id.</summary>
    void Report(GameEventType type, int? about = null, bool once = false);

    /// <summary>Sends an event to the statistics without the level's id.</summary>
    void ReportMilestone(GameEventType type);
}
