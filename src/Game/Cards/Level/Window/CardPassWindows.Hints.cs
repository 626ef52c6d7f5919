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

    private readonly List<GameObject> hints = [];
    private GameObject guideBubble = null!;
    private Tween? bubbleTime;
    private float idle;
    private bool areHintsOff;

    /// <summary>Lets a card shine until the next tap.</summary>
    public void PlayCardTrSoftGuide(GameObject cardTr, ShowSoftGuideArrow arrowState)
    {
        if (cardTr.Get<CardNormal>() is { } view)
            Beckon(view.Card, arrowState);
    }

    /// <summary>The wait for a hint begins anew.</summary>
    public void OpenCardpassSoftGuide()
    {
        areHintsOff = false;
        RestartIdle();
    }

    /// <summary>No hints until they are opened again.</summary>
    public void CloseCardPassSoftGuide()
    {
        areHintsOff = true;
        RestartIdle();
    }

    private void AwakeHints()
    {
        guideBubble = GetItem("BubblePanel/GuideBubble");
        guideBubble.Active = false;
        openGlow = GetItem("Table/Hand/OpenGlow");
    }

    /// <summary>Something was tapped: hints are not needed any more.</summary>
    private void RestartIdle()
    {
        idle = 0;
        foreach (var hint in hints)
            Pool.Give(hint);
        hints.Clear();
    }

    private void WatchIdle(float dt)
    {
        if (
            Pass.IsOpenSoftGuide != 1
            || areHintsOff
            || !isDealt
            || hints.Count > 0
            || openTip is not null
            || Guides.CheckGuideIsRunning()
            || level.State != LevelState.Playing
        )
            return;
        idle += dt;
        // Nobody shall have to guess what the very first level wants.
        if (idle < (Pass.Id == CardPassDefine.InitCardPassId ? FirstHint : Math.Max(level.Settings.SoftGuideTimer, 2)))
            return;
        // Where there is nothing to show, it is soon enough to look again after as long a wait.
        idle = 0;
        foreach (var card in level.Hints())
            Beckon(card);
    }

    private void Beckon(Card card, ShowSoftGuideArrow arrow = ShowSoftGuideArrow.Show)
    {
        var view = ViewOf(card);
        // Behind the card, so that only its rim shines; the arrow bobs over it.
        var hint = Pool.Take(Effects + "Hint", view.Node)!;
        hint.SetFirst();
        hint.Find("Arrow")!.Active = arrow == ShowSoftGuideArrow.Show;
        hints.Add(hint);
        var body = view.Node.Find("Body")!;
        if (body.HasTweens())
            return;
        Tweens
            .Number(
                0,
                1,
                0.9f,
                share =>
                {
                    var swing = share >= 1 ? 0 : MathF.Sin(share * MathF.PI);
                    body.Scale = new Vector2(1 + 0.07f * swing);
                    body.Rotation = MathF.Sin(share * MathF.PI * 6) * 3.5f * swing;
                },
                body
            )
            .SetEase(Ease.Linear);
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
                if (Guides.IsGuide)
                    TeachTurn();
            },
            guideBubble
        );
    }
}
