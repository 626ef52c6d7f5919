namespace Game.Hotel;

/// <summary>Whether a spring's bather, if there is one, has no order yet, had one, or has one now.</summary>
public enum eHotSpringStatus
{
    Free,
    Used,
    Help,
}
