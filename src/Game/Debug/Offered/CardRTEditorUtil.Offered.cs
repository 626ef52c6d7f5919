using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Rules;

namespace Game.Debug;

public static partial class CardRTEditorUtil
{
    /// <summary>The order of a card that is laid over all others.</summary>
    public static int GetCardDataListMaxSort(IReadOnlyList<CardData>? cards) =>
        cards is not { Count: > 0 } ? 0 : 1 + Math.Max(0, cards.Max(static card => card.CardSort));

    public static bool CheckSortIndexRepet(IReadOnlyList<CardData> cards, int sortIndex) =>
        cards.Any(card => card.CardSort == sortIndex);

    /// <summary>Shows a layout's card on a node, face up, with its value and suit.</summary>
    public static void SetCardValueColor(GameObject card, CardData data) => Show(card, CardType.Normal, data);

    /// <summary>Shows it as a big card, which has two of both.</summary>
    public static void SetBigCardValueColor(GameObject card, CardData data) => Show(card, CardType.BigCard, data);

    /// <summary>Shows a padlock with the colour or value that opens it. One that nothing opens leaves the node as it is.</summary>
    public static void SetPadLockValueColor(GameObject padLock, CardData data)
    {
        var canOpen = data.PadLockType switch
        {
            >= PadLockType.Red and <= PadLockType.Square => true,
            >= PadLockType.RedValue and <= PadLockType.Value => CardUtil.IsInDeck(data.CardIndex),
            _ => false,
        };
        if (canOpen)
            Show(padLock, CardType.PadLock, data);
    }

    /// <summary>Hangs a rope between two cards that are shown.</summary>
    public static GameObject Creat2DRope(GameObject start, GameObject end, GameObject parent, bool openFadeOut = false) =>
        RopeBridge.Create(start, end, parent, openFadeOut).Node;

    /// <summary>
    /// In a tall window a level is shown in its whole width; the home screen fills the height and loses its sides.
    /// </summary>
    public static void SetCardPassSolitaireAdaptive(EnterSceneType sceneType)
    {
        // So narrow a canvas fits any window by its height alone.
        var onlyHeight = Screen.BaseCanvas with { X = 1 };
        Screen.Fit(sceneType == EnterSceneType.Home ? onlyHeight : Screen.BaseCanvas);
    }

    /// <summary>Ties two cards together: they become the ends of a rope of their own.</summary>
    public static void TieRope(IReadOnlyList<CardData> cards, CardData first, CardData second)
    {
        var rope =
            cards
                .Where(static card => card.CardType == CardType.RopeCard)
                .Select(static card => card.CardParam)
                .DefaultIfEmpty()
                .Max() + 1;
        foreach (var end in (ReadOnlySpan<CardData>)[first, second])
        {
            end.CardType = CardType.RopeCard;
            end.CardParam = rope;
        }
    }

    private static void Show(GameObject card, CardType type, CardData data)
    {
        var face = card.GetOrAdd<Image>();
        face.Sprite = CardFaces.Of(
            new(type, FaceUp: true, data.CardIndex, data.PadLockType, Count: 0, Marked: false, Dim: false)
        );
        face.SetNativeSize();
    }
}
