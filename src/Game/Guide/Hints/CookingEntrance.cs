namespace Game.Guide;

/// <summary>
/// The cooking event's functions for the hint at its button: whether the player has stayed away for long enough, and the switch
/// of the hint.
/// </summary>
public sealed record CookingEntrance(Func<bool> CheckEntranceTipShow, Action<bool> ShowGuide);
