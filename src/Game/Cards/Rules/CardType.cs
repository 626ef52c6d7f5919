namespace Game.Cards.Rules;

/// <summary>The kind of a card; the numbers stand in the layout files.</summary>
public enum CardType
{
    Normal = 0,
    Ice = 1,
    CardAdd = 2,
    AddGold = 3,
    WildCard = 4,
    UpCard = 5,
    DownCard = 6,
    BombCard = 7,
    KeyCard = 8,
    LockCard = 9,
    BigCard = 10,
    PadLock = 11,
    CardColor = 12,
    RopeCard = 13,
    JackPotCard = 14,
    FlyBubbleCard = 15,
    DollarCard = 16,
    LightningCard = 17,
    ShovelCard = 18,
}
