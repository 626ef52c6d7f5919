/*
 * Keeps a slot for each currency whose node exists under this one, and shows in it either a number
 * or a text from the resource's keeper. Awake builds the slots and subscribes their listeners;
 * change events, UpdateText, Show and the one-second tick in Update all end in Refresh, which
 * decides between text and number. While enabled, the bar also offers its icons to EffectManager
 * through CounterOf. The slot's Count and IsText carry what was last shown from one Refresh to the
 * next.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.App;

namespace Game.UI;

/// <summary>
/// Counters of what the player owns: put it on a node with any of the children EnergyButton, CoinButton, DiamondButton and
/// StarButton. It counts along with every change, and rewards fly to it.
/// </summary>
public sealed class UICurrencyController : Component
{
    private const float CountSeconds = 0.5f, SlideSeconds = 0.5f, CurrencyOutSideY = 100;

    /// <summary>
    /// Ties each counter to its resource, its child node and the events after which it is read
    /// again. Gold has two events; if both come for one change, the second finds the count
    /// unchanged and starts no new tween.
    /// </summary>
    private static readonly (TopCurrencyType Type, int Resource, string Node, string[] Events)[] Kinds =
    [
        (TopCurrencyType.Energy, ResourceId.Energy, "EnergyButton", [EventEnum.CHANGE_ENERGY]),
        (TopCurrencyType.Coin, ResourceId.Gold, "CoinButton", [EventEnum.CHANGE_GOLD, EventEnum.CardPass_PlayerCoinRefresh]),
        (TopCurrencyType.Diamond, ResourceId.Diamond, "DiamondButton", [EventEnum.CHANGE_DIAMOND]),
        (TopCurrencyType.Star, ResourceId.Star, "StarButton", [EventEnum.STAR_CHANGED]),
    ];

    private readonly List<Slot> slots = [];
    /// <summary>
    /// Holds the delegates themselves, because OnDestroy must pass the same instances to remove the
    /// listeners.
    /// </summary>
    private readonly List<(string Name, Action<BaseEvent> Listener)> events = [];
    private float untilTexts;

    /// <summary>The counters shown now.</summary>
    public TopCurrencyType Shown { get; private set; } = TopCurrencyType.All;

    /// <summary>The icon of one counter, or null when the bar has none.</summary>
    public GameObject? GetIconTransform(TopCurrencyType type) => slots.Find(slot => slot.Type == type)?.Icon;

    /// <summary>Slides counters in and out.</summary>
    public void Show(TopCurrencyType types, bool playAnimation = true)
    {
        var old = Shown;
        Shown = types;
        foreach (var slot in slots)
        {
            var on = types.HasFlag(slot.Type);
            // Only counters whose visibility changes are moved; the others keep any slide they are
            // in.
            if (on == old.HasFlag(slot.Type)) continue;
            slot.Node.KillTweens();
            // Active during the slide in both directions, so that a leaving counter can be seen
            // going; the end of the slide switches it off.
            slot.Node.Active = true;
            // Brings the value up to date at once, so the counter does not slide in with an old
            // one.
            if (on) Refresh(slot, 0);
            slot.Node.AnchoredTo(slot.Home + new Vector2(0, on ? 0 : CurrencyOutSideY), playAnimation ? SlideSeconds : 0)
                .OnComplete(() => slot.Node.Active = on);
        }
    }

    /// <summary>Counts to what the player owns now; 0 seconds sets it at once.</summary>
    public void UpdateText(TopCurrencyType types = TopCurrencyType.All, float duration = CountSeconds)
    {
        foreach (var slot in slots)
            if (types.HasFlag(slot.Type)) Refresh(slot, duration);
    }

    /// <summary>Shows what there was before; the next change counts on from there.</summary>
    public void ShowEarlier(TopCurrencyType type, int count)
    {
        // Clearing IsText lets the next Refresh animate. With 150 owned and 100 given here, the
        // number then runs from 100 to 150.
        if (slots.Find(slot => slot.Type == type) is not { } slot) return;
        (slot.Count, slot.IsText) = (count, false);
        UITweenNumber.Create(slot.Value, count, 0, format: "{0:N0}");
    }

    protected override void Awake()
    {
        foreach (var (type, resource, name, changes) in Kinds)
        {
            // A bar may have only some of the counters; a missing child simply gets no slot.
            if (Node.TryFind(name) is not { } node) continue;
            var slot = new Slot(type, resource, node);
            slots.Add(slot);
            node.Get<Button>()?.OnClick(() => UserData.Instance.KeeperOf(resource)?.More?.Invoke());
            foreach (var change in changes) events.Add((change, _ => Refresh(slot, CountSeconds)));
        }
        // Subscribed until OnDestroy and not just while enabled, so the slots follow changes on a
        // disabled bar too.
        foreach (var (name, listener) in events) EventDispatcher.Instance.AddEventListener(name, listener);
    }

    protected override void OnEnable()
    {
        EffectManager.Instance.AddCounters(CounterOf);
        UpdateText(duration: 0);
    }

    protected override void OnDisable() => EffectManager.Instance.RemoveCounters(CounterOf);

    protected override void OnDestroy()
    {
        foreach (var (name, listener) in events) EventDispatcher.Instance.RemoveEventListener(name, listener);
    }

    // Countdowns in place of a number move on once a second.
    protected override void Update(float dt)
    {
        untilTexts -= dt;
        if (untilTexts > 0) return;
        // Starts at 0, so the first frame refreshes and later ones wait a second.
        untilTexts = 1;
        foreach (var slot in slots)
            if (slot.IsText || UserData.Instance.KeeperOf(slot.Resource)?.Text is not null) Refresh(slot, 0);
    }

    /// <summary>
    /// Finds the icon for a resource id. Coin shares the counter of Gold, and infinity_energy that
    /// of Energy. Null means that this bar has no such counter or that Show has hidden it.
    /// </summary>
    private GameObject? CounterOf(int resourceId)
    {
        if (resourceId == ResourceId.Coin) resourceId = ResourceId.Gold;
        if (resourceId == ResourceId.infinity_energy) resourceId = ResourceId.Energy;
        var slot = slots.Find(slot => slot.Resource == resourceId);
        return slot is not null && Shown.HasFlag(slot.Type) ? slot.Icon : null;
    }

    private static void Refresh(Slot slot, float duration)
    {
        var keeper = UserData.Instance.KeeperOf(slot.Resource);
        if (slot.Plus is not null) slot.Plus.Active = keeper?.More is not null;
        var text = keeper?.Text?.Invoke();
        if (text is not null)
        {
            // A number still counting would write over the text.
            slot.Value.Node.Get<UITweenNumber>()?.Kill();
            slot.Value.Text = text;
        }
        else
        {
            var count = UserData.Instance.GetRes(slot.Resource);
            // After a text the number is set without counting, and even when it equals the old
            // count, since the label still holds the text. IsText starts as true, so the first
            // number is treated the same way.
            if (slot.IsText || count != slot.Count)
                UITweenNumber.Create(slot.Value, count, slot.IsText ? 0 : duration, from: slot.Count, format: "{0:N0}");
            // Stores the target, not the number on screen: if 170 arrives while the label runs
            // from 100 to 150, the new run starts at 150.
            slot.Count = count;
        }
        slot.IsText = text is not null;
    }

    private sealed class Slot(TopCurrencyType type, int resource, GameObject node)
    {
        public readonly TopCurrencyType Type = type;
        public readonly int Resource = resource;
        public readonly GameObject Node = node, Icon = node.Find("Icon") ?? node;
        public readonly GameObject? Plus = node.TryFind("Plus");
        public readonly Label Value = node.Find<Label>("Value") ?? node.Add<Label>();
        /// <summary>
        /// The resting place, read in Awake before any slide; Show measures both ends of its slide
        /// from here, so interrupted slides add up to no drift.
        /// </summary>
        public readonly Vector2 Home = node.Anchored;
        public int Count;
        public bool IsText = true;
    }
}
