using Game.Frame;
using Sdk.Storage;

namespace Game.Prompts;

// Nothing in the game itself asks it: it is for partners, who have letters of their own. The game's post is Social/Mail.
/// <summary>Whether there is a letter that the player has not read.</summary>
public sealed class RedSpotSystem : GlobalSystem<RedSpotSystem>
{
    private bool emailRedSpotState;

    public delegate void DlgtHasRedSpot(bool setRedSpot);

    public DlgtHasRedSpot? DlgtHasRedSpotEmail { get; set; }

    /// <summary>Never called: only letters have a mark here.</summary>
    public DlgtHasRedSpot? DlgtHasRedSpotOther { get; set; }

    /// <summary>Calls the listener again.</summary>
    public void GetEmailRedSpot() => DlgtHasRedSpotEmail?.Invoke(emailRedSpotState);

    /// <summary>Takes the letters by their ids; one of which the save knows nothing is unread.</summary>
    public void SetEmailRedSpot<TMail>(IReadOnlyDictionary<string, TMail> listMail)
    {
        var read = StorageManager.Instance.TryGetStorage<StorageMain>()?.MailData.MailState;
        emailRedSpotState = listMail.Keys.Any(id => read is null || !read.TryGetValue(id, out var state) || state == 0);
        GetEmailRedSpot();
    }
}
