/*
 * Exchanges the tokens left over for coins and shows it as two running numbers. StartFlow writes
 * the old amounts, makes the exchange, plays the counting and only then lets her close the window.
 * Close sends the coins flying, and the callbacks gathered in closeAc run once the window closes.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Map;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Slot;

/// <summary>Shows how the last tokens become coins. They are exchanged as it opens.</summary>
public sealed class SlotEndPanelController : UIWindow
{
    public const string AssetPath = "CardCommonUI/Prefabs/SlotEndPanel";

    private const float LookSeconds = 0.5f;
    private const float CountSeconds = 1;
    private const float Spent = 0.35f;

    private Action? closeAc;
    /// <summary>
    /// Stays 0 when nothing was exchanged, and then no coins fly.
    /// </summary>
    private int goldReward;

    private GameObject Hint => GetItem("Root/Hint");

    public static void Open(Action? cb) => UIManager.Instance.OpenWindow(AssetPath, cb!);

    /// <summary>
    /// Before the hint shows, the key is swallowed without effect, so the counting cannot be cut
    /// short with it.
    /// </summary>
    public override bool OnBackKey()
    {
        if (Hint.Active && !IsClosing)
            GetItem<Button>("MaskImg").Tap();
        return true;
    }

    /// <summary>Its coins fly off while it closes. False when it is closing already.</summary>
    public new bool Close(Action? cb = null)
    {
        if (IsClosing)
            return false;
        // The callback given here runs before the one given to Open. Either may be null.
        closeAc = cb + closeAc;
        if (goldReward > 0)
            EffectManager.Instance.FlyItem(
                CardItemType.Gold,
                goldReward,
                GetItem("Root/MiddleGroup/Coin/Icon").CanvasPosition,
                CardPassMapUtils.Instance.GetFlyItemDestPos(CardItemType.Gold),
                static () => CardPlayerModle.Instance.ShowCoins()
            );
        base.Close();
        return true;
    }

    protected override void PrivateAwake() => Hint.Active = false;

    protected override void OnOpenWindow(object[] objs)
    {
        closeAc += Optional<Action>(objs, 0);
        StartRoutine(StartFlow());
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref closeAc);

    private IEnumerator StartFlow()
    {
        var dollars = GetItem<Label>("Root/MiddleGroup/Dollar/Content");
        var coins = GetItem<Label>("Root/MiddleGroup/Coin/Content");
        // The amounts are written before the exchange, while the tokens are still hers to count.
        dollars.Text = $"{SlotActivityModel.Dollars}";
        coins.Text = "0";
        GetItem<Label>("Root/Text").Text = LocalizationManager.Say(
            "UI_slots_exchange_text",
            SlotActivityModel.Dollars,
            SlotActivityModel.DOLLAR_TO_COIN,
            SlotActivityModel.Dollars * SlotActivityModel.DOLLAR_TO_COIN
        );
        // Null means that nothing was paid; the animation is skipped and the window can be closed
        // at once.
        if (SlotActivityModel.Instance.RewardExchange() is { } paid)
        {
            // Set before the first wait, so that a Close from elsewhere during the counting still
            // sends the coins.
            goldReward = paid.count;
            yield return Wait.Seconds(LookSeconds);
            EventDispatcher.Queue(EventEnum.CHANGE_ITEM, ResourceId.Dollar, 0, 0);
            // The two numbers and the fading icon run side by side for the same time, and the wait
            // below matches it so that the last sound falls on their end.
            UITweenNumber.Create(dollars, 0, CountSeconds);
            GetItem("Root/MiddleGroup/Dollar/Icon").FadeTo(Spent, CountSeconds);
            UITweenNumber.Create(coins, paid.count, CountSeconds).WithSound();
            yield return Wait.Seconds(CountSeconds);
            AudioManager.Instance.PlaySound("sfx_Slot_Roll_dollarex");
        }
        Hint.Active = true;
        // Bound only now, so earlier taps on the cover do not close the window.
        BindCover("MaskImg", () => Close(), "sfx_button_s");
        HoldBackDrumming();
    }
}
