using Game.Frame;

namespace Game.Prompts;

/// <summary>Whether there is a letter that the player has not read.</summary>
public sealed partial class RedSpotSystem : GlobalSystem<RedSpotSystem>
{
    private bool emailRedSpotState;

    public delegate void DlgtHasRedSpot(bool setRedSpot);

    public DlgtHasRedSpot? DlgtHasRedSpotEmail { get; set; }

    /// <summary>Calls the listener again.</summary>
    public void GetEmailRedSpot() => DlgtHasRedSpotEmail?.Invoke(emailRedSpotState);
}
