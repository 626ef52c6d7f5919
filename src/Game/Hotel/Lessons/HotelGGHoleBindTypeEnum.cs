namespace Game.Hotel;

/// <summary>What a step of a lesson points at.</summary>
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
    MoreCoinOrderGuest = 101,
    VIPGuest,
}
