/*
 * Offers the season's ticket, with the sum of what it unlocks, and near the end a second button
 * that adds levels. The base class calls BindButtons once and FillBuyPrice on each opening, so
 * which buttons show is settled at opening and does not change while the window is up.
 */
using Engine.UI;
using Game.Config;
using Game.Frame;
using Game.UI;

namespace Game.Events.Season;

/// <summary>Sells the ticket to the golden rewards; late in the season also together with levels.</summary>
[WindowPath("SeasonMap*/SeasonBuyTicketPanel")]
public sealed class seasonMapBuyTicketWindow() : SeasonOfferWindow("battlepass_purchase_dlg")
{
    private const string Buttons = "Root/ButtonGroup/";

    // The distance of each of two buttons from the middle.
    private const float Beside = 160;

    protected override void BindButtons()
    {
        BindClose(Buttons + "CloseBtn");
        BindBuy(Buttons + "SureBtn", "normal_purchase_btn", () => Model.SeasonTicketPurchase());
        BindBuy(Buttons + "LevelAdd10Btn", "shortcut_purchase_btn", () => Model.SeasonTicketLevelUpPurchase());
    }

    protected override void FillBuyPrice()
    {
        var rows = Model.GetSeasonMapConfigList();
        // Adds up the coins in the golden rewards of all levels, whether or not she has reached
        // them.
        var coins = Reward.CoinsOf(Reward.Parse(rows.SelectMany(static row => row.SeasonReward)));
        GetItem<Label>("Root/RewardBox/Goup1/Title").Text = LocalizationManager.Say("UI_season_ticket_prizes", $"{rows.Count}");
        GetItem<Label>("Root/RewardBox/Goup1/Text").Text = LocalizationManager.Say("UI_season_ticket_coins", coins);
        var prize = GetItem("Root/RewardBox/Goup2");
        var grand = Model.GetSeasonCompleteReward();
        SeasonMapUiUtils.ShowPrize(prize, "Icon (1)", grand);
        // She cannot win the same card back twice, so the picture becomes the season's general one
        // and the text names the coins that come with the prize.
        if (SeasonMapUiUtils.OwnsCardOf(grand))
        {
            (prize.TryFind("RewardCard/icon") ?? prize.Find("Icon (1)")!).Get<Image>()!.Show(Season.Sprite("grand-prize"));
            prize.Find<Label>("Text")!.Text = LocalizationManager.Say(
                "UI_season_ticket_coins",
                Reward.CoinsOf(Reward.Parse(grand))
            );
        }
        GetItem<Label>(Buttons + "SureBtn/Text").Text = Model.SeasonTicketGetPrice();
        GetItem<Label>(Buttons + "LevelAdd10Btn/Text").Text = Model.SeasonTicketLevelUpGetPrice();
        GetItem<Label>(Buttons + "LevelAdd10Btn/Tag/Text").Text = Model.LabelOf(Model.GetSeasonTicketLevelUp());
        // Without a common config the comparison is with null and therefore false, which leaves
        // the single button. Levels are also not offered once the grand prize can be had.
        var isLate =
            Season.Ctrl.GetSurplusCDTime() <= Model.GetSeasonCommonConfig()?.TicketUpLevelAppearTime
            && !Model.IsCanGetCompleteReward();
        var sure = GetItem(Buttons + "SureBtn");
        GetItem(Buttons + "LevelAdd10Btn").Active = isLate;
        // Alone, the button stands in the middle; with the second one it moves 160 to the left.
        sure.Anchored = sure.Anchored with { X = isLate ? -Beside : 0 };
    }
}
