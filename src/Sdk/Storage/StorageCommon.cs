namespace Sdk.Storage;

public sealed partial class StorageCommon
{
    /// <summary>Notes the time of a save, which is no change of its own.</summary>
    internal void Stamp(ulong time) => updatedAt = time;
}
