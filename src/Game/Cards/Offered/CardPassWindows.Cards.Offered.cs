using Engine;
using Game.Cards.Rules;
using Game.Frame;
using Game.Guide;

namespace Game.Cards.Level;

public sealed partial class CardPassWindows
{
    private GameObject OpenGlow => GetItem("Table/Hand/OpenGlow");

    /// <summary>Fits table and hand into the screen, as happens by itself when its size changes.</summary>
    public void SetSolitaireAdaptive() => table.Fit();

    /// <summary>The open card glows until the player's next move.</summary>
    public void ShowCurHandCardSoftGuide() => OpenGlow.Active = level.Open is not null;

    public void CloseCurHandCardSoftGuide() => OpenGlow.Active = false;

    /// <summary>The open cards within reach that would open a padlock.</summary>
    public List<GameObject> GetUnlockNormalCardList(GameObject padLock) =>
        padLock.Get<CardNormal>() is { Card: var closed }
            ? [.. level.Cards.Where(card => Opens(card, closed)).Select(card => ViewOf(card).Node)]
            : [];

    /// <summary>Calls the triggered lessons on the special cards that lie open.</summary>
    public void CheckStartTurnCardGuide()
    {
        foreach (var card in level.Cards)
            if (card is { FaceUp: true, Place: CardPlace.Layout } && TriggerOf(card.Type) is { } trigger)
                EventDispatcher.Announce(new GameGuideTiggerEvent(trigger, 0));
    }

    /// <summary>The light in which the hand takes a card.</summary>
    public void PlayDebuffCardStartFlyEffect(GameObject card) => effects.Burst("Unlock", card.CanvasPosition);

    private bool Opens(Card card, Card padLock) =>
        card is { FaceUp: true, Place: CardPlace.Layout, Kind.IsPlayable: true }
        && level.InArea(card)
        && CardUtil.CheckPadLockUnlock(padLock, card);

    private static GameGuideConditionTypeEnum? TriggerOf(CardType type) =>
        type switch
        {
            CardType.Ice => GameGuideConditionTypeEnum.CardIceNormal,
            CardType.UpCard => GameGuideConditionTypeEnum.CardUpNormal,
            CardType.BombCard => GameGuideConditionTypeEnum.CardBombNormal,
            CardType.LockCard => GameGuideConditionTypeEnum.CardLockNormal,
            CardType.LightningCard => GameGuideConditionTypeEnum.CardLightningNormal,
            _ => null,
        };
}
