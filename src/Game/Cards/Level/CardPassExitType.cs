namespace Game.Cards.Level;

/// <summary>How a level was left: won, lost, or before its end.</summary>
public enum CardPassExitType
{
    Success = 1,
    Fail,
    Exit,
}
