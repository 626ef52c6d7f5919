namespace Game.Cards.Map;

/// <summary>Where coins fly to inside a level: the player's purse, or the box of what this level has brought.</summary>
public enum CardPassFlyGoldDestType
{
    PlayGold = 1,
    BoxGold = 2,
}
