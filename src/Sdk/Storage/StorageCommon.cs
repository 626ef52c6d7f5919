namespace Sdk.Storage;

public sealed partial class StorageCommon
{
    /// <summary>
    /// Begins the key of an extension that is part of the progress, and so stays when the save passes to another player.
    /// </summary>
    public const string ProgressNote = "CardPass_";

    /// <summary>Notes the time of a save, which is no change of its own.</summary>
    internal void Stamp(ulong time) => updatedAt = time;
}
