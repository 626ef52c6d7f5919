using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.UI;

namespace Game.Cards.Map;

// The windows of a level, while they are open.
public sealed partial class CardPassMapUtils
{
    internal static CardPassWindows? Table =>
        UIManager.Instance.GetOpenedWindowByPath<CardPassWindows>(CardPassCtrl.Window) is { Level: not null } table
            ? table
            : null;

    internal static PassEnterTipWindow? Entry =>
        UIManager.Instance.GetOpenedWindowByPath<PassEnterTipWindow>(PassEnterTipWindow.Path);

    /// <summary>The level that is played.</summary>
    public CardPassData? FindCardPassData() => Table?.FindCardPassData;

    /// <summary>A card that can be played now.</summary>
    public GameObject? FindSolitaireCard() => Table?.FindSolitaireCard;
}
