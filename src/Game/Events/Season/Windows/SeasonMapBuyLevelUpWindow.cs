/*
 * Fills the window that sells levels; the base class opens it, locks its buttons and reports.
 * Texts and rewards are set on each opening, while the timer's visibility is looked up on every
 * tick.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Events.Season;

/// <summary>Sells levels, with a few extra rewards. It stays open when the offer's time is over.</summary>
[WindowPath("SeasonMap*/SeasonBuyLevelPanel")]
public sealed class SeasonMapBuyLevelUpWindow() : SeasonOfferWindow("level_purchase_dlg")
{
    private GameObject timerGroup = null!;

    public GameObject GetWindowTranfrom() => Node;

    protected override void BindButtons()
    {
        timerGroup = GetItem("Root/TimerGroup");
        BindClose("Root/BGGroup/CloseButton");
        BindBuy("Root/BuyButton", "purchase_btn", () => Model.SeasonLevelUpPurchase());
        Countdown.Run(GetItem("Content", timerGroup), () => Model.GetShowLevelUpBuyBtnSurplusCDTime());
    }

    protected override void FillBuyPrice()
    {
        var levels = Model.LabelOf(Model.GetSeasonUpLevelAddCount());
        // Without an offer in the table the list is empty, and no reward cells are filled.
        var rewards = Reward.Parse(Model.GetSeasonUpLevelConfig()?.RewardItemList ?? []);
        GetItem<Label>("Root/BuyButton/Content").Text = Model.SeasonLevelUpGetPrice();
        GetItem<Label>("Root/BuyButton/Tag/Text").Text = levels;
        GetItem<Label>("Root/MiddleGroup/Panel/Content").Text = $"{levels}Lv";
        CommonUtils.FillList(GetItem("Root/Rewards"), rewards.Count, (i, cell) =>
            CommonUtils.ShowReward(cell, "Icon", "Content", rewards[i].Item.Id, rewards[i].Count)
        );
    }

    protected override void Tick(float dt)
    {
        // Hides the timer alone, so the buy button stays usable after the time is over.
        timerGroup.Active = Model.ShowsLevelOffer();
        // The base counts down the lock on the buttons here; without this call they would stay
        // dead after the first purchase.
        base.Tick(dt);
    }
}
