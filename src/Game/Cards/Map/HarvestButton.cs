/*
 * Builds the button from a prefab and keeps its look in step with HavrestMgr, which owns the time.
 * Update polls the remaining milliseconds but redraws only when ripeness flips, with wasReady
 * holding what was drawn last. The same flip switches mStartTick, which decides whether the
 * manager's listeners hear the countdown. A tap opens the harvest window or, while waiting, shows
 * a tip.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Map;

/// <summary>The harvest button on the home bar: it glows when the harvest is ripe, else it counts down.</summary>
public sealed class HarvestButton : Component
{
    /// <summary>
    /// Create gives this name and AtHome searches for it, so both must use the same one.
    /// </summary>
    private const string Name = "EventButton";
    private const float TipSeconds = 2;

    private readonly EventListeners events = new();
    /// <summary>
    /// Null means nothing is drawn yet; it equals neither true nor false, so the next Update draws.
    /// </summary>
    private bool? wasReady;

    /// <summary>The one on the home bar; null until the harvest is open.</summary>
    public static GameObject? AtHome => HomeBar.Instance?.ParentOf(HomeColumn.Bottom).TryFind(Name);

    public static GameObject? Create(GameObject parent)
    {
        // Until the harvest is open the prefab is not even loaded; a failed load also ends in
        // null.
        if (!HavrestMgr.Instance.IsOpen || Resources.Load<GameObject>("UI/CardPassActivity/Prefabs/GiftButton") is not { } tree)
            return null;
        var button = GameObject.Instantiate(tree, parent);
        button.Name = Name;
        button.Add<HarvestButton>();
        return button;
    }

    protected override void Awake()
    {
        Node.Find<Label>("Name/Label")!.Key = "UI_home_harvest";
        var button = Get<Button>()!;
        button.OnClick(OnClick);
        // Its window has a sound of its own.
        button.Sound = "";
        // Whole seconds: 90,500 ms gives 90. In the last second this is already 0, while Update
        // still waits for the milliseconds to run out.
        Countdown.Run(Node.Find("Clock/Time")!, static () => HavrestMgr.Instance.GetHarvestCD() / 1000, isInMinutes: true);
        // Removed only in OnDestroy, so a disabled button still hears the notice.
        events.Add(EventEnum.CardPass_HavrestRewardNotice, _ => FlyCoins());
    }

    protected override void OnDestroy() => events.RemoveAll();

    protected override void OnEnable()
    {
        // OnDisable has cleared mStartTick. If the old state were kept and still matched, Update
        // would return early and the ticks would stay off.
        wasReady = null;
        Update(0);
    }

    protected override void OnDisable() => HavrestMgr.Instance.mStartTick = false;

    protected override void Update(float dt)
    {
        var isReady = HavrestMgr.Instance.GetHarvestCD() <= 0;
        if (isReady == wasReady)
            return;
        wasReady = isReady;
        // Ripe stops the ticks; once a new waiting time is set, the next Update finds the state
        // changed and starts them again.
        HavrestMgr.Instance.mStartTick = !isReady;
        Node.Find("Clock")!.Active = !isReady;
        Node.Find<Image>("Icon")!.Show(isReady ? "icons/harvest" : "icons/harvest-wait");
        Get<Animator>()!.Play(isReady ? "SettingBtn" : "SettingBtnNormal");
    }

    /// <summary>
    /// Without a coin counter the flight ends at the default position, zero.
    /// </summary>
    private void FlyCoins() =>
        EffectManager.Instance.FlyItem(
            CardItemType.Gold,
            1,
            Node.CanvasPosition,
            CurrencyUtils.GetTransform(TopCurrencyType.Coin)?.CanvasPosition ?? default,
            static () => Gifts.Landed(ResourceId.Gold),
            isDelay: true,
            FlyItemType.Bezier
        );

    private void OnClick()
    {
        // Read afresh, not from wasReady, so a tap follows the clock and not the last drawing.
        if (HavrestMgr.Instance.GetHarvestCD() <= 0)
        {
            UIManager.Instance.OpenWindow(HavrestSureWindow.Path, UIWindowType.Normal);
            return;
        }
        // Awake silenced the button itself, so this branch has to play the click.
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        TipBoxController.ShowTipFor(TipSeconds, Label.Translate("UI_harvest_wait"), Node, offsetY: 66);
    }
}
