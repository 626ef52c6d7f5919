namespace Sdk.Storage;

public sealed partial class StorageCommon
{
    /// <summary>
    /// Begins the key of an extension that is part of the progress, and so stays when the save passes to another player.
    /// </summary>
    public const string ProgressNote = "CardPass_";

    /// <summary>Whether the player has ever paid money.</summary>
    public bool HasPaid => RevenueUSDCents > 0;

    /// <summary>Sets the time of a save, which does not count as a change.</summary>
    internal void Stamp(ulong time) => updatedAt = time;
}
