namespace Game.Hotel;

/// <summary>Why a second chance is offered: the guests ran out, or a failure ended the level.</summary>
public enum LevelChanceType
{
    None,
    GuestOver,
    OrderSkipped,
}
