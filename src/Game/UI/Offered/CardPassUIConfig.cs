namespace Game.UI;

/// <summary>Paths of windows that partners open.</summary>
public static class CardPassUIConfig
{
    public const string CardPassTipBoxItemsResName = TipBoxItemsController.Path;
}
