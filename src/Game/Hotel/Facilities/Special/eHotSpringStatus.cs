namespace Game.Hotel;

/// <summary>A spring needs <see cref="Help"/> while its bather has an order.</summary>
public enum eHotSpringStatus
{
    Free,
    Used,
    Help,
}
