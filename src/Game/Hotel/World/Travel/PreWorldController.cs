namespace Game.Hotel;

/// <summary>The plane back to the world before, which is never locked.</summary>
public sealed class PreWorldController : WorldPlane;
