namespace Game.Hotel;

/// <summary>The timed event to which a map belongs.</summary>
public enum ActivityMapType
{
    None,
    Sakura,
}
