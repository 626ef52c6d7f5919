using Game.Homecoming;
using Game.Store;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

/// <summary>
/// A window that sells something of a season. Its argument names the occasion; it leaves with the season's end.
/// </summary>
public abstract class SeasonOfferWindow(string popName) : UIWindow
{
    private string timing = "";
    private bool wasOpen;

    protected SeasonInstance Season { get; private set; } = null!;

    protected SeasonMapModle Model => Season.Model;

    protected abstract void BindButtons();

    protected abstract void FillBuyPrice();

    protected sealed override void PrivateAwake()
    {
        Season = SeasonLook.Of(Node);
        GivesWayTo<TestPurchaseController>();
        BindButtons();
    }

    protected sealed override void OnOpenWindow(object[] objs)
    {
        (timing, wasOpen) = (Optional(objs, 0, or: ""), Season.Ctrl.IsActivityOpened());
        FillBuyPrice();
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShow", "", ("pop_name", popName), ("timing", timing));
    }

    protected sealed override void OnCloseWindow(bool destroy)
    {
        // Only the checks at home open it without a tap, and only they wait for it.
        if (timing is not ("" or "click" or "get_reward"))
            WorldCheckModel.Instance.ContinueCheck();
    }

    protected override void Tick(float dt)
    {
        if (wasOpen && !Season.Ctrl.IsActivityOpened() && IsOnTop)
            Close();
    }

    protected void BindBuy(string path, string buttonName, Action purchase) => BindClick(path, () =>
        {
            purchase();
            SolitaireBIManager.Instance.SendGameEvent(
                "GameEventBtnClick",
                "",
                ("btn_name", buttonName),
                ("source", popName),
                ("timing", timing)
            );
        });
}
