namespace Game.LevelMap;

/// <summary>The symbols of a booth's machine.</summary>
public enum SlotsGameItemType
{
    MinGold = 1,
    MaxGold,
    CancelOptionItem,
    WildCardItem,
    Buy5CardItem,
    FreeTicketItem,
}
