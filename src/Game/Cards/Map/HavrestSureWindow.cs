using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.PlayerGroups;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Map;

/// <summary>
/// Hands out what the hotel has earned. Argument, if any: true for the plants of the level map, which have a clock of their own.
/// </summary>
[WindowPath(Path)]
public sealed class HavrestSureWindow : UIWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/HavrestUI";

    // The button without a video comes this much later.
    private const float PlainButtonAfter = 2;

    private const float TasksAfter = 0.2f;

    private const int SideBySide = 2;

    // In the first group the button without a video comes later, in the second both stand side by side at once.
    private const string OneByOne = "Root/ButtonGroup";
    private const string AtOnce = "Root/ButtonGroup2";

    private static readonly string[] Groups = [OneByOne, AtOnce];

    private bool isOnMap;
    private int coins;
    private bool isClaimed;
    private float untilTick;
    private VideoRequest videos = null!;

    private long Left => isOnMap ? CardPassMapModle.Instance.GetHarvestCD() : HavrestMgr.Instance.GetHarvestCD();

    private bool IsReady => Left <= 0;

    private static UserGroupAdReward? Video => UserGroupModel.Instance.VideoAt(RewardedVideoPositionEnum.CardPassMapHavrest);

    protected override void PrivateAwake()
    {
        OpenSound = "Solitaire_Pop01";
        videos = new VideoRequest();
        BindClick("Root/BGGroup/CloseButton", OnCloseBtn, "Solitaire_Click01");
        BindCover("MaskImg", OnCloseBtn, "Solitaire_Click01");
        BindClick("Root/WaitButton", OnCloseBtn, "Solitaire_Click01");
        foreach (var group in Groups)
        {
            BindClick(group + "/RewardButton", OnRewardBtn, "Solitaire_Click01");
            BindClick(group + "/DoubleButton", OnDoubleBtn, "Solitaire_Click01");
        }
    }

    protected override void OnOpenWindow(object[] objs)
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowHarvest");
        isOnMap = Optional<bool>(objs, 0);
        coins = HavrestMgr.GetHavrestCoin();
        GetItem<Label>("Root/MiddleGroup/Coin/RewardsText").Text = $"x{coins}";
        Refresh();
    }

    // The harvest may have finished a daily task: its window then opens.
    protected override void OnCloseWindow(bool destroy)
    {
        if (HomeBar.Instance is { } bar)
            Tweens.Delay(
                TasksAfter,
                static () =>
                {
                    if (WorldCheckModel.IsHomeFree)
                        WorldCheckModel.Instance.RunStep("CheckDailyTask");
                },
                bar.Node
            );
    }

    // Counts down; the harvest may ripen while the window is open.
    protected override void Tick(float dt)
    {
        untilTick -= dt;
        if (untilTick <= 0)
            Refresh();
    }

    private void Refresh()
    {
        var isReady = IsReady;
        untilTick = isReady ? float.PositiveInfinity : 1;
        GetItem<Image>("Root/MiddleGroup/Scene").Show(isReady ? "scenes/harvest-ripe" : "scenes/harvest-grown");
        var hammock = GetItem<Image>("Root/MiddleGroup/Hammock");
        hammock.Show(isReady ? "harvest/hammock-ripe" : "harvest/hammock-nap");
        hammock.SetNativeSize();
        GetItem("Root/MiddleGroup/Rays").Active = isReady;
        GetItem("Root/WaitButton").Active = !isReady;
        GetItem("Root/MiddleGroup/Coin").Active = isReady;
        GetItem("Root/MiddleGroup/Wait").Active = !isReady;
        ShowButtons(isReady);
        var text = GetItem<Label>("Root/MiddleGroup/Desc");
        if (isReady)
        {
            text.Key = "UI_harvest_desc";
            return;
        }
        text.Text = LocalizationManager.Say("UI_harvest_next", coins);
        GetItem<Label>("Root/MiddleGroup/Wait/Text").Text = CommonUtils.FormatLongToTimeStr(Left);
    }

    private void ShowButtons(bool isReady)
    {
        var isOffered =
            isReady && AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.CardPassMapHavrest, withBI: true);
        var offer = isOffered ? Video : null;
        var isAtOnce = offer is null || HavrestMgr.Instance.SettleUIShowType() == SideBySide;
        var shown = isAtOnce ? AtOnce : OneByOne;
        foreach (var group in Groups)
        {
            GetItem(group).Active = isReady && group == shown;
            GetItem(group + "/DoubleButton").Active = offer is not null;
            if (offer is not null)
                GetItem<Label>(group + "/DoubleButton/Tag/Content").Text = $"+{Bonus(offer)}";
        }
        // Only one button is green: the video's, if there is one.
        Answers.Paint(GetItem(AtOnce + "/RewardButton"), isBest: offer is null);
        if (offer is null)
            return;
        var plain = GetItem(OneByOne + "/RewardButton");
        plain.Active = false;
        Tweens.Delay(PlainButtonAfter, () => plain.Active = true, plain);
    }

    private int Bonus(UserGroupAdReward offer) => CardUtil.GetHarvestAdRewardGold(coins, offer.PlayCount, offer.RewardPro);

    private void OnCloseBtn()
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickBack", "harvest_pop", ("source", "harvest_pop"));
        Close();
    }

    private void OnRewardBtn()
    {
        if (isClaimed || videos.IsAsked || !IsReady)
            return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "harvest_pop", ("source", "harvest_pop"));
        Claim(withVideo: false);
    }

    private void OnDoubleBtn()
    {
        if (isClaimed || videos.IsAsked || !IsReady)
            return;
        if (AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.CardPassMapHavrest))
            SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickAd", "harvest_pop", ("source", "harvest_pop"));
        var bonus = Video is { } offer ? Bonus(offer) : 0;
        videos.Watch(RewardedVideoPositionEnum.CardPassMapHavrest, () =>
        {
            VideoRequest.TellWatched(RewardedVideoPositionEnum.CardPassMapHavrest);
            // The harvest may have been taken while the video ran, perhaps in another window. Then only the bonus of the video is
            // paid.
            if (!IsReady)
            {
                Pay(bonus, withVideo: true);
                CardPlayerModle.Instance.ShowCoins();
                return;
            }
            coins += bonus;
            Claim(withVideo: true);
        });
    }

    // The coins are granted at once. At home some fly from the bar's button, on the level map from its plants, and are counted when
    // they land.
    private void Claim(bool withVideo)
    {
        isClaimed = true;
        StorageManager.Instance.InOneWrite(() =>
        {
            Pay(coins, withVideo);
            if (isOnMap)
                CardPassMapModle.Instance.SetNextGrowUpHarvestTime(Utils.GetTimeStamp() + HavrestMgr.Span);
            // On the level map a video spares the harvest at home.
            if (!isOnMap || !withVideo)
                HavrestMgr.Instance.SetNextGrowUpTime();
        });
        EventDispatcher.Announce(EventEnum.CardPass_HavrestRewardNotice, withVideo);
        CardPlayerModle.NoticeTask(CardTaskTargetType.GetHarvestTotalCount, 1);
        if (!HarvestButton.AtHome && !isOnMap)
            CardPlayerModle.Instance.ShowCoins();
        Close();
    }

    private static void Pay(int coins, bool withVideo)
    {
        var isAd = withVideo ? "1" : "0";
        var why = new ItemChangeReasonArgs(ItemChangeReason.Harvest, isAd) { extras = { ["is_ad"] = isAd } };
        Gifts.Grant(ResourceId.Gold, coins, why);
    }
}
