namespace Game.Cards.Skins;

/// <summary>The two sides of a card.</summary>
public enum CardSkinType
{
    Front = 1,
    Back,
}
