namespace Game.Events.Activity;

/// <summary>Whether the player still gets the chains for beginners.</summary>
public enum eCustomStatus
{
    None = 0,
    Novice = 1,
    NonNovice = 2,
}
