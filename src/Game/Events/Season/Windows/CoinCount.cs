/*
 * Keeps a label at the player's coin count while its node is enabled: it is set at once on
 * enabling and counts up to each change after that.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

/// <summary>Shows the player's coins on the label of its node, and lets flying coins land on the icon.</summary>
public sealed class CoinCount : Component
{
    private const float CountSeconds = 0.5f;

    private readonly EventListeners events = new();

    public GameObject? Icon { get; set; }

    private static int Coins => CardPlayerModle.Instance.GetPlayerCoinCount();

    protected override void OnEnable()
    {
        Get<Label>()!.Text = $"{Coins:N0}";
        events.Add(EventEnum.CHANGE_GOLD, _ => CountUp());
        EffectManager.Instance.AddCounters(CounterOf);
    }

    protected override void OnDisable()
    {
        events.RemoveAll();
        // Must name the same method as OnEnable, since a delegate is found again by its target and
        // method.
        EffectManager.Instance.RemoveCounters(CounterOf);
    }

    /// <summary>
    /// Null for other resources means that this counter does not take them.
    /// </summary>
    private GameObject? CounterOf(int resourceId) => resourceId is ResourceId.Gold or ResourceId.Star ? Icon : null;

    private void CountUp() => UITweenNumber.Create(Get<Label>()!, Coins, CountSeconds);
}
