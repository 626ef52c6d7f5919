namespace Game.Guide;

/// <summary>
/// What the cooking event plugs in for <see cref="WeakGuideActivityCook"/>: whether the player has stayed away for long enough,
/// and how the hint at the event's button begins and ends.
/// </summary>
public sealed record CookingEntrance(Func<bool> CheckEntranceTipShow, Action ShowGuide, Action StopGuide);
