namespace Game.Cards.Skins;

public enum CardSkinUnlockType
{
    Original,
    Coin,
    Level,
    GetFree,
    IAP,
    Login,
    Task,
    Golden,
}
