using Sdk.Storage;

namespace Game.Social;

/// <summary>
/// Rewards that the player has claimed and not yet received. The server no longer lists a claimed reward. So the note is saved
/// before the request is sent, and removed in the same write that grants the reward.
/// </summary>
internal sealed class Claims
{
    public const string Letter = StorageCommon.ProgressNote + "MailClaim_";
    public const string Gift = StorageCommon.ProgressNote + "GiftClaim_";

    private const string PaidLetter = StorageCommon.ProgressNote + "MailPaid_";

    // Claims that are done: a list that was requested before may still contain them.
    private readonly HashSet<string> settled = [];

    private static StorageDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    /// <summary>The ids that wait for an answer; with a text, only those noted with it.</summary>
    public List<string> Open(string kind, string? text = null) =>
        [
            .. Notes
                .Keys.Where(key => key.StartsWith(kind, StringComparison.Ordinal) && (text is null || Notes[key] == text))
                .Select(key => key[kind.Length..]),
        ];

    public bool IsSettled(string kind, string id)
    {
        var isPaidLetter = kind == Letter && Notes.ContainsKey(PaidLetter + id);
        return isPaidLetter || settled.Contains(kind + id);
    }

    /// <summary>Remembers a paid letter. The server keeps letters by account, so another account would list it again.</summary>
    public void NotePaid(string letterId) => Notes[PaidLetter + letterId] = "";

    /// <summary>Notes a claim, with the text that its payment needs: a letter's contents, or who pays the gift.</summary>
    public void Note(string kind, string id, string text)
    {
        if (IsSettled(kind, id))
            return;
        Notes[kind + id] = text;
        StorageManager.Instance.SaveToDisk();
    }

    /// <summary>Removes a note: the server has given nothing for it.</summary>
    public void Drop(string kind, string id) => Notes.Remove(kind + id);

    /// <summary>Pays for a note and removes it; false when there is none, as for a second answer.</summary>
    public bool Settle(string kind, string id, Action<string>? pay = null)
    {
        if (!Notes.TryGetValue(kind + id, out var text))
            return false;
        settled.Add(kind + id);
        StorageManager.Instance.InOneWrite(() =>
        {
            Notes.Remove(kind + id);
            pay?.Invoke(text);
        });
        // Saves to the server too, so that its copy contains the reward.
        if (pay is not null)
            StorageManager.Instance.SyncForceRemote = true;
        return true;
    }
}
