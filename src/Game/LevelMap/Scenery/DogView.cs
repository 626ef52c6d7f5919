using Engine;
using Engine.Animation;
using Engine.Input;
using Game.Common;
using Game.Frame;
using Game.Wallet;

namespace Game.LevelMap;

/// <summary>The dog beside the road. He moves by himself, and likes to be patted.</summary>
public sealed class DogView : Component
{
    private const float clickInterval = 0.5f;
    private const float dogStatusChangeInterval = 5;
    private const float autoChangeStateInterval = 10;

    private static readonly string[] Waits = ["idle", "sleep", "sniff"];
    private static readonly string[] Plays = ["happy", "bark", "beg"];

    private Character dog = null!;
    private float clickCDTime = clickInterval;
    private float dogStatusChangeCDTime = dogStatusChangeInterval;
    private float autoChangeStateCDTime;

    public void ChangeDogState()
    {
        if (clickCDTime < clickInterval)
            return;
        clickCDTime = 0;
        autoChangeStateCDTime = 0;
        var coins = DogModel.Instance.Pat();
        if (coins > 0)
            Gifts.Fly(ResourceId.Gold, coins, dog.Node.CanvasMiddle);
        if (dogStatusChangeCDTime < dogStatusChangeInterval)
            return;
        dogStatusChangeCDTime = 0;
        dog.Play(Plays[Host.Random.Next(Plays.Length)], loop: false);
        dog.Queue(Waits[0]);
        AudioManager.Instance.PlaySound("Solitair_mapDogPlay");
    }

    /// <summary>Plays another waiting clip than the last one.</summary>
    public void PlayDogAnimation() =>
        dog.Play(Waits.Where(clip => clip != dog.Current()).ElementAt(Host.Random.Next(Waits.Length - 1)));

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
