/*
 * Runs three clocks for the dog: one spaces the taps, one spaces the clips that answer them, and
 * one changes his waiting clip when he is left alone. A tap asks DogModel for coins, which it pays
 * until the day's count is used up, and sends them flying. Both tapped and unprompted clips go
 * through OnHisFeet, so a sleeping dog gets up before he does anything else.
 */
using Engine;
using Engine.Animation;
using Engine.Input;
using Game.Cards.Map;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.LevelMap;

/// <summary>The dog beside the road. He moves by himself, and likes to be patted.</summary>
public sealed class DogView : Component
{
    private const float clickInterval = 0.5f;
    private const float dogStatusChangeInterval = 5;
    private const float autoChangeStateInterval = 10;
    private const float GetsUpFor = 0.55f;

    private static readonly string[] Waits = ["idle", "sleep", "sniff"];
    private static readonly string[] Plays = ["happy", "bark", "beg"];

    private Character dog = null!;
    /// <summary>
    /// Starts full, as does the clock below, so the first tap after the map opens is answered at
    /// once.
    /// </summary>
    private float clickCDTime = clickInterval;
    private float dogStatusChangeCDTime = dogStatusChangeInterval;
    private float autoChangeStateCDTime;
    private Tween? next;

    public void ChangeDogState()
    {
        if (clickCDTime < clickInterval)
            return;
        clickCDTime = 0;
        // A tap puts off the next unprompted change by the full ten seconds, so that it does not
        // cut into the clip played here.
        autoChangeStateCDTime = 0;
        var coins = DogModel.Instance.Pat();
        if (coins > 0)
            EffectManager.Instance.FlyGold(
                coins,
                dog.Node.CanvasMiddle,
                CardPassMapUtils.Instance.GetFlyItemDestPos(CardItemType.Gold),
                static () => Gifts.Landed(ResourceId.Gold)
            );
        // Coins are paid for taps half a second apart, but he performs at most once in five
        // seconds; taps between end here.
        if (dogStatusChangeCDTime < dogStatusChangeInterval)
            return;
        dogStatusChangeCDTime = 0;
        OnHisFeet(() =>
        {
            dog.Play(Plays[Host.Random.Next(Plays.Length)], loop: false);
            dog.Queue(Waits[0]);
        });
        AudioManager.Instance.PlaySound("Solitair_mapDogPlay");
    }

    /// <summary>Plays another waiting clip than the last one.</summary>
    public void PlayDogAnimation()
    {
        // Leaving out the current clip leaves two of the three, which is what the random bound
        // counts on.
        var clip = Waits.Where(clip => clip != dog.Current()).ElementAt(Host.Random.Next(Waits.Length - 1));
        OnHisFeet(() => dog.Play(clip));
    }

    /// <summary>Does something with him; when he sleeps, he gets up first.</summary>
    private void OnHisFeet(Action action)
    {
        // An action still waiting for him to get up is dropped, or it would play over the newer
        // one.
        next?.Kill();
        if (dog.Current() != "sleep")
        {
            action();
            return;
        }
        dog.Play(Waits[0]);
        next = Tweens.Delay(GetsUpFor, action, Node);
    }

    protected override void Awake()
    {
        dog = Node.Find<Character>("DogSkin01")!;
        dog.Node.Listen().On(PointerKind.Click, _ => ChangeDogState());
    }

    protected override void Update(float dt)
    {
        clickCDTime += dt;
        dogStatusChangeCDTime += dt;
        autoChangeStateCDTime += dt;
        if (autoChangeStateCDTime < autoChangeStateInterval)
            return;
        autoChangeStateCDTime = 0;
        PlayDogAnimation();
    }
}
