using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// Shows the player's coins on the label of its node, and counts along with every change. While a <see cref="CommonRewardWindow"/>
/// waits for the player, the number stands still: what that shows is granted already, but has not landed yet.
/// </summary>
public sealed class CoinCount : Component
{
    private const float CountSeconds = 0.5f;

    private readonly EventListeners events = new();

    /// <summary>Where flying coins land. A window that says itself where rewards fly to leaves it out.</summary>
    public GameObject? Icon { get; set; }

    /// <summary>Coins tick while it counts.</summary>
    public bool IsHeard { get; set; } = true;

    /// <summary>It also stands still while this is true: for a prize that is granted long before its window opens.</summary>
    public Func<bool> IsHeld { get; set; } = static () => false;

    protected override void OnEnable()
    {
        Show(0);
        events.Add(EventEnum.CHANGE_GOLD, _ =>
        {
            if (!IsHeld() && !CommonRewardWindow.IsWaiting)
                Show(CountSeconds);
        });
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
        var counter = UITweenNumber.Create(Get<Label>()!, UserData.Instance.GetRes(ResourceId.Gold), seconds);
        if (IsHeard)
            counter.WithSound();
    }
}
