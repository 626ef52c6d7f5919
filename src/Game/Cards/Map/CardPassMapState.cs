namespace Game.Cards.Map;

/// <summary>How far a map has come. A row of the save that was never written is a finished one.</summary>
public enum CardPassMapState
{
    Complete = 0,
    Running = 1,
    Lock = 2,
}
