using Engine;
using Engine.Animation;
using Game.Frame;
using Game.UI;

namespace Game.Story;

/// <summary>
/// Counters at the top of a scene, which covers those of the screen. They come only when rewards fly that the player has just
/// collected, and stay until the last one has landed.
/// </summary>
public sealed class SceneCounters : Component
{
    private const float LastLook = 1.2f;
    private const float FadeSeconds = 0.3f;

    private GameObject bar = null!;
    private float rest;

    protected override void Awake() => bar = Node.Find("Bar")!;

    protected override void OnEnable() => EffectManager.Instance.AddCounters(CounterOf);

    protected override void OnDisable() => EffectManager.Instance.RemoveCounters(CounterOf);

    protected override void Update(float dt)
    {
        if (!bar.Active || rest <= 0 || EffectManager.Instance.IsFlying)
            return;
        rest -= dt;
        if (rest <= 0)
            bar.FadeTo(0, FadeSeconds).OnComplete(() => bar.Active = false);
    }

    // What is no coin lands beside them, as it does at home.
    private GameObject CounterOf(int resourceId)
    {
        if (!bar.Active)
        {
            bar.Active = true;
            bar.GetOrAdd<Engine.UI.Group>().Alpha = 0;
            bar.FadeTo(1, FadeSeconds);
        }
        rest = LastLook;
        return bar.Find((resourceId == ResourceId.Gold ? "CoinButton" : "StarButton") + "/Root/Image")!;
    }
}
