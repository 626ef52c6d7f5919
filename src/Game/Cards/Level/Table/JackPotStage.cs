using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;

namespace Game.Cards.Level;

/// <summary>
/// The stage of the jackpot: while it is open the table is dark, and a tap only makes it go faster.
/// </summary>
internal sealed class JackPotStage
{
    private const float SeenAfter = 0.4f;

    private readonly LevelEffects effects;
    private readonly GameObject stage;
    private readonly GameObject entrance;
    private readonly GameObject payout;
    private readonly GameObject pin;

    // Taps before this moment were meant for the cards: they play the one below, and do not hurry the jackpot.
    private double seenAt;

    public JackPotStage(GameObject window, LevelEffects effects, Action<Vector2> tapped)
    {
        this.effects = effects;
        stage = window.Find("SpecialCardEffectShow")!;
        entrance = stage.Find("JackPotEnterTips")!;
        payout = stage.Find("JockPotTip")!;
        pin = window.Find("Table/Layout/JackPotPin")!;
        stage
            .Listen()
            .On(PointerKind.Down, press =>
            {
                if (Time.Now >= seenAt)
                    LevelEffects.HurryOn();
                else
                    tapped(press.Position);
            });
    }

    public bool IsOpen => stage.Active;

    /// <summary>Where its card shows itself, on the canvas.</summary>
    public Vector2 Middle => entrance.CanvasPosition;

    /// <summary>Where its coins fly from.</summary>
    public Vector2 CoinPlace => payout.CanvasPosition;

    /// <summary>Loads the large pictures while the cards are dealt, so that the entrance does not stutter.</summary>
    public void Preload()
    {
        foreach (var image in stage.GetBelow<Image>())
            image.Preload();
    }

    /// <summary>Takes everything away at once.</summary>
    public void Clear()
    {
        stage.Active = false;
        pin.Active = false;
    }

    /// <summary>Shows what can be won, before the first card turns.</summary>
    public void Announce(string prize)
    {
        entrance.Find<Label>("Text")!.Text = prize;
        Open(entrance);
    }

    /// <summary>
    /// Shows the payout: the card flies in, in time with a clip that turns it into the banner and drops the sevens in.
    /// </summary>
    public void Pay(Vector2 from, Vector2 scale, int coins)
    {
        Open(payout);
        effects.Play("sfx_Jackpot_flyout");
        payout.Find<Label>("Root/CoinGroup/Content")!.Text = $"{coins}";
        var card = payout.Find("Card")!;
        card.CanvasPosition = from;
        card.Scale = scale;
        card.MoveTo(Vector2.Zero, 0.45f).SetEase(Ease.OutCubic);
        card.ScaleTo(LevelFeel.JackPotSize, 0.45f).SetEase(Ease.OutBack);
        for (var i = 0; i < 6; i++)
            Tweens.Delay(1.45f + 0.1f * i, () => payout.Find<Particles>("Gush")!.Emit(7), stage);
        Tweens.Delay(LevelFeel.JackPotCloses, Close, stage);
    }

    public void Close() =>
        stage
            .FadeTo(0, 0.25f)
            .OnComplete(() =>
            {
                stage.Active = false;
                LevelEffects.EndHurry();
            });

    /// <summary>
    /// Marks the buried card with a pin, unless the pin would hide something important. Without a place no card is buried.
    /// </summary>
    public void Pin(Vector2? place, Func<Vector2, Vector2, bool> wouldHide)
    {
        if (place is { } at)
            pin.Position = at + new Vector2(0, 24);
        var body = pin.Find("Pin")!;
        var size = body.Size * body.CanvasScale;
        pin.Active = place is not null && !wouldHide(pin.CanvasPosition + new Vector2(0, size.Y / 2), size * 0.8f);
    }

    private void Open(GameObject show)
    {
        seenAt = Time.Now + SeenAfter;
        stage.KillTweens();
        stage.GetOrAdd<Group>().Alpha = 0;
        entrance.Active = false;
        payout.Active = false;
        show.Active = true;
        stage.Active = true;
        stage.FadeTo(1, 0.25f);
    }
}
