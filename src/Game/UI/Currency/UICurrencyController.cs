using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// Counters of what the player owns: put it on a node with any of the children EnergyButton, CoinButton (or Coin, or
/// HotelCoinButton), DiamondButton and StarButton. It shows every change, and rewards fly to it.
/// </summary>
public sealed partial class UICurrencyController : Component
{
    private const float CountSeconds = 0.5f;
    private const float SlideSeconds = 0.5f;
    private const float CurrencyOutSideY = 100;

    // A counter that leaves while counting stays this much longer, so that its final number can be read.
    private const float LastLook = 0.5f;

    private const int MostStars = 9999;

    private static readonly (TopCurrencyType Type, int Resource, string Node, string Event)[] Kinds =
    [
        (TopCurrencyType.Energy, ResourceId.Energy, "EnergyButton", EventEnum.CHANGE_ENERGY),
        (TopCurrencyType.Coin, ResourceId.Gold, "CoinButton", EventEnum.CHANGE_GOLD),
        (TopCurrencyType.Coin, ResourceId.Gold, "Coin", EventEnum.CHANGE_GOLD),
        (TopCurrencyType.Coin, ResourceId.Coin, "HotelCoinButton", EventEnum.CHANGE_GOLD),
        (TopCurrencyType.Diamond, ResourceId.Diamond, "DiamondButton", EventEnum.CHANGE_DIAMOND),
        (TopCurrencyType.Star, ResourceId.Star, "StarButton", EventEnum.STAR_CHANGED),
    ];

    private readonly List<Slot> slots = [];
    private readonly EventListeners events = new();
    private float untilTexts;
    private bool hasShop = true;

    /// <summary>The counters shown now.</summary>
    public TopCurrencyType Shown { get; private set; } = TopCurrencyType.All;

    /// <summary>Set by a window that sets the numbers itself, such as a result that is still being counted.</summary>
    public bool DisableAutoSet { get; set; }

    /// <summary>Whether a change is counted up. The counters within most windows show it at once.</summary>
    public bool CountsUp { get; set; }

    /// <summary>Whether a tap on the energy offers more.</summary>
    public bool OffersEnergy { get; set; } = true;

    /// <summary>The icon of one counter, or null when the bar has none. What counts as an item goes to the diamonds.</summary>
    public GameObject? GetIconTransform(TopCurrencyType type) =>
        SlotOf(type == TopCurrencyType.Item ? TopCurrencyType.Diamond : type)?.Icon;

    /// <summary>The whole counter: icon, number and plus.</summary>
    public GameObject? GetSlotTransform(TopCurrencyType type) => SlotOf(type)?.Node;

    /// <summary>
    /// Slides counters in and out; those shown stand side by side from the left. One that is still counting leaves afterwards, but
    /// the stars at once.
    /// </summary>
    public void Show(TopCurrencyType types, bool playAnimation = true)
    {
        var old = Shown;
        Shown = types;
        foreach (var slot in slots)
        {
            var wasShown = old.HasFlag(slot.Type);
            if (types.HasFlag(slot.Type))
                ShowAt(PlaceOf(slot), slot, wasShown, playAnimation);
            else if (wasShown)
                Slide(slot, isComing: false, playAnimation, delay: Waits(slot) ? CountSeconds + LastLook : 0);
            // One that still waits to leave goes at once when other counters come.
            else if (slot.Node.Active && types != old)
                Slide(slot, isComing: false, playAnimation);
        }
    }

    /// <summary>Counts to what the player owns now; 0 seconds sets it at once.</summary>
    public void UpdateText(TopCurrencyType types = TopCurrencyType.All, float duration = CountSeconds)
    {
        foreach (var slot in slots)
            if (types.HasFlag(slot.Type))
                Refresh(slot, duration);
    }

    /// <summary>Shows a number, whatever the player owns: the next change counts on from there.</summary>
    public void ShowEarlier(TopCurrencyType type, int num) => SlotOf(type)?.Write(num, 0);

    /// <summary>Removes the buttons that open the store: for a bar within the store.</summary>
    public void HideShopButton()
    {
        hasShop = false;
        UpdateText(duration: 0);
    }

    /// <summary>Sparks at the icons.</summary>
    public void ShowFeedbackEffect(TopCurrencyType types)
    {
        foreach (var slot in slots)
            if (types.HasFlag(slot.Type) && Shown.HasFlag(slot.Type))
                EffectManager.PlayEffect("vfx_Feedback_001", slot.Icon.CanvasPosition);
    }

    protected override void Awake()
    {
        foreach (var (type, resource, name, change) in Kinds)
        {
            if (Node.TryFind(name) is not { } node)
                continue;
            var slot = new Slot(type, resource, node);
            slots.Add(slot);
            node.Get<Button>()?.OnClick(() => OnClick(slot));
            events.Add(change, _ => Refresh(slot, CountsUp ? CountSeconds : 0));
        }
    }

    protected override void OnEnable()
    {
        EffectManager.Instance.AddCounters(CounterOf);
        UpdateText(duration: 0);
    }

    protected override void OnDisable() => EffectManager.Instance.RemoveCounters(CounterOf);

    protected override void OnDestroy() => events.RemoveAll();

    // Countdowns in place of a number move on once a second.
    protected override void Update(float dt)
    {
        untilTexts -= dt;
        if (untilTexts > 0)
            return;
        untilTexts = 1;
        foreach (var slot in slots)
        {
            var keeper = Keepers.Of(slot.Resource);
            if (slot.IsText || keeper?.Text is not null)
                Refresh(slot, 0);
            slot.Sale?.Active = hasShop && keeper?.IsOnSale?.Invoke() == true;
            // The tag of a sale stands in the same corner.
            slot.RedPoint?.Active = hasShop && slot.Sale is not { Active: true } && keeper?.IsFree?.Invoke() == true;
        }
    }

    private void OnClick(Slot slot)
    {
        if (slot.Type == TopCurrencyType.Energy && !OffersEnergy)
            return;
        var keeper = Keepers.Of(slot.Resource);
        if (keeper?.Tip?.Invoke() is { } tip)
        {
            TipBoxController.ShowTopTip(tip, slot.Node, 0, -slot.Node.Size.Y / 2);
            var text = Label.Translate(tip);
            EventDispatcher.Queue(EventEnum.HOTEL_SHOW_TIP, new Vector3(slot.Node.CanvasPosition, 0), text);
        }
        else if (hasShop)
            keeper?.More?.Invoke();
    }

    private GameObject? CounterOf(int resourceId)
    {
        // Without a counter of their own, the hotel's coins fly to the card game's. Endless energy flies to the energy.
        if (resourceId == ResourceId.Coin && SlotOf(TopCurrencyType.Coin)?.Resource != resourceId)
            resourceId = ResourceId.Gold;
        if (resourceId == ResourceId.infinity_energy)
            resourceId = ResourceId.Energy;
        var slot = slots.Find(slot => slot.Resource == resourceId);
        return slot is not null && Shown.HasFlag(slot.Type) ? slot.Icon : null;
    }

    // The first counter shown stands where the left-most one was built, the second where the next one was, and so on.
    private Vector2 PlaceOf(Slot slot) =>
        slots
            .Select(static each => each.Home)
            .OrderBy(static home => home.X)
            .ElementAt(slots.Count(each => Shown.HasFlag(each.Type) && each.Home.X < slot.Home.X));

    private Slot? SlotOf(TopCurrencyType type) => slots.Find(slot => slot.Type == type);

    private static bool Waits(Slot slot) => slot.IsCounting && slot.Type != TopCurrencyType.Star;

    private void ShowAt(Vector2 place, Slot slot, bool wasShown, bool playAnimation)
    {
        if (wasShown && slot.Place == place)
            return;
        slot.Place = place;
        // A new one comes down from the edge of the screen; the others move aside.
        if (!wasShown)
            slot.Node.Anchored = slot.Node.Anchored with { X = place.X };
        Slide(slot, isComing: true, playAnimation);
        if (!wasShown)
            Refresh(slot, 0);
    }

    private static void Slide(Slot slot, bool isComing, bool playAnimation, float delay = 0)
    {
        var end = slot.Place + new Vector2(0, isComing ? 0 : CurrencyOutSideY);
        slot.Node.KillTweens();
        slot.Node.Active = true;
        if (playAnimation)
        {
            slot.Node.AnchoredTo(end, SlideSeconds).SetDelay(delay).OnComplete(() => slot.Node.Active = isComing);
            return;
        }
        slot.Node.Anchored = end;
        slot.Node.Active = isComing;
    }

    private void Refresh(Slot slot, float duration)
    {
        var keeper = Keepers.Of(slot.Resource);
        // Where a tap explains why she needs no more, there is none to get.
        slot.ShowPlus(hasShop && keeper?.More is not null && keeper.Tip?.Invoke() is null);
        slot.ShowEndless(keeper?.IsEndless?.Invoke() == true);
        if (DisableAutoSet)
            return;
        var text = keeper?.Text?.Invoke();
        if (text is not null)
        {
            slot.Value.Node.Get<UITweenNumber>()?.Kill();
            slot.Value.Text = text;
        }
        else
        {
            var count = UserData.Instance.GetRes(slot.Resource);
            if (slot.Resource == ResourceId.Gold)
                // She may spend coins that still fly.
                count = Math.Max(0, count - EffectManager.Instance.CoinsToLand);
            if (slot.Type == TopCurrencyType.Star)
                count = Math.Min(count, MostStars);
            if (slot.IsText || count != slot.Count)
                slot.Write(count, slot.IsText ? 0 : duration);
        }
        slot.IsText = text is not null;
    }
}
