/*
 * Sets IsShownPlaying by hand, to true for playing and false for idle.
 */
namespace Game.Hotel;

public sealed partial class SlotComponent
{
    /// <summary>Until the status changes.</summary>
    public void ShowPlaying() => IsShownPlaying = true;

    public void ShowIdle() => IsShownPlaying = false;
}
