namespace Game.Social;

public sealed partial class PostCardModel
{
    /// <summary>True only at the first call after the album was unlocked.</summary>
    public bool ShouldShowPostCardUnlock() => TryNoteUnlock();

    /// <summary>True only at the first call of a day.</summary>
    public bool IsTodayFirstTime() => TryNoteVisit();
}
