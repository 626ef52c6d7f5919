/*
 * Holds what the windows that sell something share: finding the season, locking the buttons and
 * reporting. A subclass binds its buttons once, when the window wakes, and fills in its prices on
 * each opening. Every button bound through BindClose or BindBuy passes the same lock.
 */
using Game.Common;
using Game.Store;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

/// <summary>A window that sells something of a season. Its argument names the occasion.</summary>
public abstract class SeasonOfferWindow(string popName) : UIWindow
{
    private const float BuyLock = 2;

    private string timing = "";
    /// <summary>
    /// Seconds until the buttons work again; never below zero.
    /// </summary>
    private float lockedFor;

    protected SeasonInstance Season { get; private set; } = null!;

    protected SeasonMapModle Model => Season.Model;

    protected abstract void BindButtons();

    protected abstract void FillBuyPrice();

    protected sealed override void PrivateAwake()
    {
        // Set before BindButtons, whose code may already use Model.
        Season = SeasonLook.Of(Node);
        GivesWayTo<TestPurchaseController>();
        BindButtons();
    }

    protected sealed override void OnOpenWindow(object[] objs)
    {
        timing = Optional(objs, 0, or: "");
        // A window opened again must not inherit the lock of an earlier purchase.
        lockedFor = 0;
        FillBuyPrice();
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShow", "", ("pop_name", popName), ("timing", timing));
    }

    /// <summary>
    /// Takes off no more than is left, so it ends at exactly 0: with 0.01 left and a tick of 0.016,
    /// it subtracts 0.01.
    /// </summary>
    protected override void Tick(float dt) => lockedFor -= Math.Min(dt, lockedFor);

    protected void BindClose(string path) => Bind(path, "sfx_ui_Common_Cancel", () => Close());

    protected void BindBuy(string path, string buttonName, Action purchase) => Bind(path, "sfx_ui_Common_ClickButton", () =>
        {
            // Locks before the purchase begins, so a quick second tap cannot start another.
            lockedFor = BuyLock;
            purchase();
            SolitaireBIManager.Instance.SendGameEvent(
                "GameEventBtnClick",
                "",
                ("btn_name", buttonName),
                ("source", popName),
                ("timing", timing)
            );
        });

    // While a purchase starts, the buttons do nothing and make no sound.
    private void Bind(string path, string sound, Action tap) =>
        BindClick(
            path,
            () =>
            {
                if (lockedFor > 0)
                    return;
                AudioManager.Instance.PlaySound(sound);
                tap();
            },
            ""
        );
}
