/*
 * Gives names to the numbers in a step's HoleBindType; HotelGameGuideManager casts to them to
 * decide where a tap goes.
 */
namespace Game.Hotel;

/// <summary>The targets of a lesson's step.</summary>
public enum HotelGGHoleBindTypeEnum
{
    None,
    Area,
    Hand,
    Item,
    Npc,
    Objective,
    GuestCount,
    Guest,
    GuestInGold,
    GuestInSlot,
    LoveProgressBar,
    CancelMove,
    GuestInLevelRush,
    PetSkillIcon,
    FeedingPet,
    /// <summary>
    /// The numbering jumps here, so VIPGuest is 102. Steps hold plain numbers, so a member put in
    /// between would shift the meaning of those behind it.
    /// </summary>
    MoreCoinOrderGuest = 101,
    VIPGuest,
}
