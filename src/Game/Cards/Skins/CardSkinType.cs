namespace Game.Cards.Skins;

public enum CardSkinType
{
    Front = 1,
    Back,
}
