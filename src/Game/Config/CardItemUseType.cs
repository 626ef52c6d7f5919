namespace Game.Config;

/// <summary>The groups of the item table.</summary>
public enum CardItemUseType
{
    NormalItem = 1,

    /// <summary>Boosters that are taken into a level.</summary>
    FrontPassItem = 2,
    CardSkinItem = 3,
    PortraitItem = 5,
    AchieveItem = 6,
}
