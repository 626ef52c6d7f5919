using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

/// <summary>Shows the player's coins on the label of its node, and counts along with every change.</summary>
public sealed class CoinCount : Component
{
    private const float CountSeconds = 0.5f;

    private readonly EventListeners events = new();

    /// <summary>Where flying coins land. A window that says itself where rewards fly to leaves it out.</summary>
    public GameObject? Icon { get; set; }

    /// <summary>The number stands still while this is true: for a prize that is granted already but still has to be shown.</summary>
    public Func<bool> IsHeld { get; set; } = static () => false;

    protected override void OnEnable()
    {
        Show(0);
        events.Add(EventEnum.CHANGE_GOLD, _ => Show(CountSeconds));
        EffectManager.Instance.AddCounters(CounterOf);
    }

    protected override void OnDisable()
    {
        events.RemoveAll();
        EffectManager.Instance.RemoveCounters(CounterOf);
    }

    private GameObject? CounterOf(int resourceId) => resourceId == ResourceId.Gold ? Icon : null;

    private void Show(float seconds)
    {
        if (!IsHeld())
            UITweenNumber.Create(Get<Label>()!, UserData.Instance.GetRes(ResourceId.Gold), seconds);
    }
}
