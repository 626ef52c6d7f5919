using Sdk.Storage;

namespace Game.Social;

/// <summary>
/// What she has asked for and not yet got. The server stops listing what was claimed, so the note goes to the disk before the
/// request does, and leaves the save in the same write in which the reward enters it.
/// </summary>
internal sealed class Claims
{
    public const string Letter = StorageCommon.ProgressNote + "MailClaim_";
    public const string Gift = StorageCommon.ProgressNote + "GiftClaim_";

    private const string PaidLetter = StorageCommon.ProgressNote + "MailPaid_";

    // A list that was under way meanwhile may still name these.
    private readonly HashSet<string> settled = [];

    private static StorageDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    /// <summary>The ids that wait for an answer; with a copy, only those noted with it.</summary>
    public List<string> Open(string kind, string? copy = null) =>
        [
            .. Notes
                .Keys.Where(key => key.StartsWith(kind, StringComparison.Ordinal) && (copy is null || Notes[key] == copy))
                .Select(key => key[kind.Length..]),
        ];

    public bool IsSettled(string kind, string id) =>
        settled.Contains(kind + id) || kind == Letter && Notes.ContainsKey(PaidLetter + id);

    /// <summary>The server keeps letters by account: under another one it lists again what this save has been paid.</summary>
    public void NotePaid(string letterId) => Notes[PaidLetter + letterId] = "";

    public void Note(string kind, string id, string copy = "")
    {
        if (IsSettled(kind, id))
            return;
        Notes[kind + id] = copy;
        StorageManager.Instance.SaveToDisk();
    }

    /// <summary>Takes a note back: the server has given nothing for it.</summary>
    public void Drop(string kind, string id) => Notes.Remove(kind + id);

    /// <summary>Pays for a note and removes it; false when there is none, as for the second of two answers.</summary>
    public bool Settle(string kind, string id, Action<string>? pay = null)
    {
        if (!Notes.TryGetValue(kind + id, out var copy))
            return false;
        settled.Add(kind + id);
        StorageManager.Instance.InOneWrite(() =>
        {
            Notes.Remove(kind + id);
            pay?.Invoke(copy);
        });
        // The server's copy of the save must not stay without what the server has given.
        if (pay is not null)
            StorageManager.Instance.SyncForceRemote = true;
        return true;
    }
}
