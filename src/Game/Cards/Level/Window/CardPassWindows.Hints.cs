using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Guide;
using Game.UI;

namespace Game.Cards.Level;

// Whoever waits for a while is shown what can be played, and whoever errs is told why, in the levels that ask for it.
public sealed partial class CardPassWindows
{
    private const float FirstHint = 2.5f;

    private readonly IdleHints hints = new();
    private GameObject guideBubble = null!;
    private Tween? bubbleTime;

    /// <summary>Lets a card shine until the next tap.</summary>
    public void PlayCardTrSoftGuide(GameObject cardTr, ShowSoftGuideArrow arrowState)
    {
        if (cardTr.Get<CardNormal>() is { } view)
            hints.Show(view, arrowState);
    }

    /// <summary>The wait for a hint begins anew.</summary>
    public void OpenCardpassSoftGuide()
    {
        hints.AreOff = false;
        hints.Restart();
    }

    /// <summary>No hints until they are opened again.</summary>
    public void CloseCardPassSoftGuide()
    {
        hints.AreOff = true;
        hints.Restart();
    }

    private void AwakeHints()
    {
        guideBubble = GetItem("BubblePanel/GuideBubble");
        guideBubble.Active = false;
        openGlow = GetItem("Table/Hand/OpenGlow");
    }

    private void WatchIdle(float dt)
    {
        if (
            Pass.IsOpenSoftGuide != 1
            || !isDealt
            || !LiesOpen
            || Guides.CheckGuideIsRunning()
            || level.State != LevelState.Playing
        )
            return;
        // Nobody shall have to guess what the very first level wants.
        var wait = Pass.Id == CardPassDefine.InitCardPassId ? FirstHint : Math.Max(level.Settings.SoftGuideTimer, 2);
        if (!hints.IsDue(dt, wait))
            return;
        foreach (var card in level.Hints())
            hints.Show(ViewOf(card));
    }

    /// <summary>Says what fits. Another miss lets it stay.</summary>
    private void ShowMissBubble()
    {
        if (Pass.IsOpenBubbleSoftGuide != 1)
            return;
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard))
            Guides.CloseGameGuideWindow();
        if (!guideBubble.Active)
            CommonUtils.TweenOpen(guideBubble);
        guideBubble.Active = true;
        bubbleTime?.Kill();
        bubbleTime = Tweens.Delay(
            LevelFeel.BubbleStays,
            () =>
            {
                guideBubble.Active = false;
                hints.Restart();
                Teach(TeachTurn);
            },
            guideBubble
        );
    }
}
