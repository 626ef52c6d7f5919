namespace Game.Events.Activity;

/// <summary>
/// Time that is the player's own, as in a run that the game chose for her. It begins when she may play and comes home. Until then it
/// waits: its start is always now, so that all of it is left.
/// </summary>
/// <param name="Noted">The start in her save; 0 until it has begun.</param>
public readonly record struct OwnTime(ulong Noted, bool MayPlay)
{
    public bool IsWaiting => Noted == 0 && MayPlay;

    public ulong Start => IsWaiting ? Utils.GetServerTime() : Noted;
}
