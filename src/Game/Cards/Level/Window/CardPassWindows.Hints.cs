using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Guide;
using Game.UI;

namespace Game.Cards.Level;

// After a while without a move the playable cards are lit. After a wrong tap a bubble explains the rule, in the levels that ask
// for it.
public sealed partial class CardPassWindows
{
    private const float FirstHint = 2.5f;

    private readonly IdleHints hints = new();
    private GameObject guideBubble = null!;
    private Tween? bubbleTime;

    private void AwakeHints()
    {
        guideBubble = GetItem("BubblePanel/GuideBubble");
        guideBubble.Active = false;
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
        // The very first level gives a hint sooner.
        var wait = Pass.IsFirst ? FirstHint : Math.Max(level.Settings.SoftGuideTimer, 2);
        if (!hints.IsDue(dt, wait))
            return;
        foreach (var card in level.Hints())
            hints.Show(ViewOf(card));
    }

    /// <summary>Shows the bubble that says which cards fit. After another wrong tap it stays longer.</summary>
    private void ShowMissBubble()
    {
        if (Pass.IsOpenBubbleSoftGuide != 1)
            return;
        // The bubble stands where the lesson on the stock does, which the very first level gives too.
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard) || Guides.CheckIsRunningGuideId(QZ7GameGuideType.TurnHandCard))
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
                TeachWhenFree(TeachTurn);
            },
            guideBubble
        );
    }
}
