using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;
using Sdk.Plugins;

namespace Game.Ads;

/// <summary>
/// The game's own advert: a postcard from the hotel, for five seconds over everything, while the game's time stands still. It is
/// not one of the manager's windows, so neither closing all windows nor a change of scene removes it.
/// </summary>
public sealed class AdvertScreen : Component
{
    public const string Path = "Ads/Advert";

    public const float Seconds = 5;

    // A double click on the button of a video must not close it.
    private const float ReadyAfter = 0.3f;
    private const float Fade = 0.15f;

    private static readonly string[] Pictures = ["beach", "pool", "fireworks"];

    private Action<bool>? answer;
    private Label count = null!;
    private Slider bar = null!;
    private float shown;
    private float timeScale;
    private int secondsLeft;
    private int sound;
    private bool isMinimised;

    /// <summary>Calls back once, with whether the advert was seen to its end.</summary>
    public static void Show(AD_Type type, Action<bool> answer)
    {
        var screen = GameObject.Instantiate(UIRoot.LoadPrefab(Path)!, UIRoot.Instance.Node).Add<AdvertScreen>();
        var picture = Pictures[Host.Random.Next(Pictures.Length)];
        screen.answer = answer;
        screen.Node.Find<Image>("Card")!.Show("adverts/" + picture);
        screen.Node.Find<Label>("Greeting/Text")!.Key = "UI_ads_picture_" + picture;
        screen.Node.Find<Label>("Timer/Note")!.Key = type == AD_Type.RewardVideo ? "UI_ads_watch_on" : "UI_ads_break";
        screen.Node.Find<Image>("Timer/Icon")!.Show(type == AD_Type.RewardVideo ? "icons/gift" : "icons/clock");
    }

    protected override void Awake()
    {
        count = Node.Find<Label>("Timer/Count")!;
        bar = Node.Find<Slider>("Timer/Bar")!;
        Node.Find<Button>("CloseButton")!.OnClick(() => OnBack());
        BackEventManager.Subscribe(OnBack, BackEventManager.First - 1, nameof(AdvertScreen));
        timeScale = Time.Scale;
        Time.Scale = 0;
        AudioManager.Instance.PauseAllSounds();
        sound = AudioManager.Instance.PlaySound("sfx_Ship_Postcard");
        Node.GetOrAdd<Group>().Alpha = 0;
        Node.FadeTo(1, Fade).SetReal();
        Draw();
    }

    protected override void Update(float dt)
    {
        if (answer is null)
            return;
        // A new scene may set the time scale meanwhile: it is kept, and used after the advert.
        if (Time.Scale != 0)
        {
            timeScale = Time.Scale;
            Time.Scale = 0;
        }
        if (isMinimised)
            return;
        shown += Math.Min(Time.RealDelta, Time.LongestFrame);
        Draw();
        if (shown >= Seconds)
            Leave();
    }

    protected override void OnPause(bool paused) => isMinimised = paused;

    protected override void OnDestroy() => Answer();

    private void Draw()
    {
        bar.Value = shown / Seconds;
        var left = Math.Max(1, (int)Math.Ceiling(Seconds - shown));
        if (left == secondsLeft)
            return;
        secondsLeft = left;
        count.Text = $"{left} s";
    }

    private bool OnBack()
    {
        if (shown >= ReadyAfter)
            Leave();
        return true;
    }

    // The advert still catches presses while it fades, so that a double click on its button hits nothing below.
    private void Leave()
    {
        if (answer is null)
            return;
        Node.KillTweens();
        Node.FadeTo(0, Fade * 2).SetReal().OnComplete(Node.Destroy);
        Answer();
    }

    private void Answer()
    {
        if (Once.Take(ref answer) is not { } waiting)
            return;
        BackEventManager.UnSubscribe(OnBack, BackEventManager.First - 1);
        if (Time.Scale == 0)
            Time.Scale = timeScale;
        AudioManager.Instance.StopSoundById(sound);
        AudioManager.Instance.ResumeAllSounds();
        waiting(shown >= Seconds);
    }
}
