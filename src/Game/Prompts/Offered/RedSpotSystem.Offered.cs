using Sdk.Storage;

namespace Game.Prompts;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RedSpotSystem
{
    /// <summary>Takes the letters by their ids; one of which the save knows nothing is unread.</summary>
    public void SetEmailRedSpot<TMail>(IReadOnlyDictionary<string, TMail> listMail)
    {
        var read = StorageManager.Instance.TryGetStorage<StorageMain>()?.MailData.MailState;
        emailRedSpotState = listMail.Keys.Any(id => read is null || !read.TryGetValue(id, out var state) || state == 0);
        GetEmailRedSpot();
    }
}
