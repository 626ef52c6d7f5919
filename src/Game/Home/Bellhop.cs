/*
 * Two things move the pelican: the opening of the home bar, which resets him, greets the player
 * and restarts his round of errands, and taps, which make him talk. The node holds his resting
 * place and shifts with the width of the screen; the figure walks relative to it, so zero means
 * that he is at his place. The scale of the bubble also tells the errands whether he is talking.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Cards.Map;
using Game.Common;
using Game.Frame;

namespace Game.Home;

/// <summary>The pelican before the hotel: greets whoever comes home, goes about his work, and is glad of a chat.</summary>
public sealed class Bellhop : Component
{
    private const float Pace = 130, Reading = 3.6f;

    // Title or curtain are out of the way.
    private const float Breath = 0.5f;

    // Where he goes to fetch suitcases, left of what can be seen.
    private const float Away = -640;

    private static readonly string[] Chat = ["UI_pelican_tap_1", "UI_pelican_tap_2", "UI_pelican_tap_3", "UI_pelican_tap_4", "UI_pelican_tap_5", "UI_pelican_tap_6"];

    // So much room he needs to his left.
    private const float Shoulder = 100;

    private float place;
    private Character pelican = null!;
    private GameObject figure = null!, bubble = null!;
    private Routine? work;
    private Tween? hush;
    /// <summary>
    /// Counts every tap, also those while he is away, and so picks the next line and clip.
    /// </summary>
    private int chats;

    protected override void Awake()
    {
        place = Node.Anchored.X;
        figure = Node.Find("Figure")!;
        pelican = figure.Find<Character>("Pelican")!;
        bubble = Node.Find("Bubble")!;
        pelican.Node.Listen().On(PointerKind.Click, _ => Talk());
        EventDispatcher.Instance.AddEventListener(EventEnum.OnMainUIOpen, Greet);
    }

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveEventListener(EventEnum.OnMainUIOpen, Greet);

    protected override void OnEnable()
    {
        Stand();
        Once("wave");
    }

    // High windows show only the middle of the picture: he steps into it.
    protected override void Update(float dt)
    {
        var view = Node.Parent!;
        // The first term is the left edge of what can be seen. If the picture is 2000 wide and
        // 1200 of it show, that edge is at 400, and he stands at 500 or at his own place,
        // whichever is further right.
        var x = Math.Max(place, (view.Size.X - Screen.Canvas.X / view.CanvasScale.X) / 2 + Shoulder);
        if (x != Node.Anchored.X) Node.Anchored = Node.Anchored with { X = x };
    }

    private void Greet(BaseEvent message)
    {
        // The old errand has to end before he is put back, or it would send him off again in the
        // middle of the greeting.
        work?.Stop();
        Stand();
        if (SceneFsm.mInstance.GetPreSceneType() != SceneType.CardPass) Say("wave", Welcome(), Breath);
        else if (ClientMgr.Instance.HasWon) Say("happy", $"UI_pelican_won_{Host.Random.Next(1, 4)}", Breath);
        else Say("talk", $"UI_pelican_lost_{Host.Random.Next(1, 3)}", Breath);
        work = StartRoutine(Work());
    }

    /// <summary>
    /// The order matters: a player without a completed level gets the first welcome at any hour.
    /// Dawn and evening share one part of the day and are told apart by noon, so hour 6 gives dawn
    /// and hour 19 evening.
    /// </summary>
    private static string Welcome() => SeaView.Now switch
    {
        _ when CardPassMapUtils.Instance.GetCurCompleteMaxPassId() == 0 => "UI_pelican_first",
        DayPart.Day => "UI_pelican_day",
        DayPart.Evening when SeaView.Hour < 12 => "UI_pelican_dawn",
        DayPart.Evening => "UI_pelican_evening",
        _ => "UI_pelican_night",
    };

    private void Talk()
    {
        AudioManager.Instance.PlaySound("Solitaire_Pop01");
        // Away from his place there is no room for a bubble.
        if (figure.Anchored.X != 0) Once("happy");
        else if (HavrestMgr.Instance.IsOpen && HavrestMgr.Instance.GetHarvestCD() <= 0 && chats % 3 == 0) Say("point", "UI_pelican_harvest");
        else Say(chats % 2 == 0 ? "happy" : "talk", Chat[chats % Chat.Length]);
        chats++;
    }

    private IEnumerator Work()
    {
        while (true)
        {
            yield return Wait.Seconds(14 + Host.Random.NextSingle() * 10);
            // He does not walk off while his bubble shows, but waits another 14 to 24 seconds.
            if (bubble.Scale.X > 0) continue;
            yield return Walk(Away, "idle");
            yield return Wait.Seconds(1.5f);
            yield return Walk(0, "carry");
            Once("happy");
        }
    }

    /// <summary>
    /// Legs and upper body play on separate tracks, so he can walk with or without suitcases. The
    /// time follows from the distance: 640 at a pace of 130 takes about 4.9 seconds.
    /// </summary>
    private Tween Walk(float to, string carrying)
    {
        pelican.Mirrored = to < figure.Anchored.X;
        pelican.Play(carrying);
        pelican.Play("walk", track: 1);
        return figure.AnchoredTo(new Vector2(to, 0), Math.Abs(to - figure.Anchored.X) / Pace).SetEase(Ease.Linear)
            .OnComplete(() => pelican.Stop(1));
    }

    /// <summary>
    /// Also ends a walk cut short, so the walking track and the mirroring are reset here as well.
    /// </summary>
    private void Stand()
    {
        figure.KillTweens();
        figure.Anchored = Vector2.Zero;
        pelican.Stop(1);
        pelican.Mirrored = false;
        bubble.Scale = Vector2.Zero;
    }

    private void Once(string clip)
    {
        pelican.Play(clip, loop: false);
        pelican.Queue("idle");
    }

    /// <summary>
    /// The delay holds back the bubble, not the clip.
    /// </summary>
    private void Say(string clip, string key, float delay = 0)
    {
        Once(clip);
        // Otherwise the timer of the previous line would close this bubble too early.
        hush?.Kill();
        bubble.Find<Label>("Label")!.Key = key;
        bubble.ScaleTo(1.1f, 0.3f).SetEase(Ease.OutBack).SetDelay(delay);
        // Reading time counts from the end of the delay: after a greeting the bubble starts to
        // close at 0.5 + 3.6 = 4.1 seconds.
        hush = Tweens.Delay(delay + Reading, () => bubble.ScaleTo(0, 0.15f), bubble);
    }
}
