namespace Game.Cards.Skins;

/// <summary>How the player gets a skin.</summary>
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
