namespace Game.Social;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PostCardModel
{
    /// <summary>True only at the first call after the album was unlocked.</summary>
    public bool ShouldShowPostCardUnlock() => TryNoteUnlock();

    /// <summary>True only at the first call of a day.</summary>
    public bool IsTodayFirstTime() => TryNoteVisit();
}
