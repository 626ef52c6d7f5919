namespace Game.Cards.Map;

/// <summary>How far a map has come. A saved row that was never written holds 0, and so counts as complete.</summary>
public enum CardPassMapState
{
    Complete = 0,
    Running = 1,
    Lock = 2,
}
