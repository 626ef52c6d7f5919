/*
 * Shows what a won level brought and lets the player go on or double the coins with a video.
 * OnOpenWindow reads the arguments, sets the currency bar back to the amounts before the win and
 * fills the bonus cards; the celebration then moves the bar up to the real balance. Continue and
 * next are answers, so the first one counts and closes the window, while the video button leaves
 * it open. Closing it without an answer leaves the level too.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.Wallet;
using Sdk.Storage;
using ItemChangeReason = Protocol.BiEventQuillane.Types.ItemChangeReason;

namespace Game.Hotel;

/// <summary>A level is won, and paid already. Arguments: the stars that it brought, its id and its number.</summary>
public sealed partial class LevelResultController : LevelWindow
{
    private const RewardedVideoPositionEnum VideoPosition = RewardedVideoPositionEnum.LevelResult;
    private const string Result = "Root/ResultGroup/";
    private const string Buttons = Result + "ButtonGroup";
    private const string Bar = "Root/UICurrencyGroup/Root/";

    private const float CardsInARow = 4;
    private const float StarRoom = 110;

    /// <summary>
    /// Indexed by the value of NodeEnum, like the multipliers in ShowBonuses, so a new bonus needs
    /// the same place in all three.
    /// </summary>
    private static readonly string[] BonusNodes = ["Likes", "Happy", "Room", "VIP"];

    private VideoRequest video = null!;
    /// <summary>
    /// The level at the time of opening. OnCloseWindow compares it with the current one, so that
    /// closing late does not leave a level started since.
    /// </summary>
    private IHotelLevel? played;
    private int stars;
    private int levelId;
    /// <summary>
    /// The pay of the level without the video, which adds the same amount to the balance but does
    /// not change this field.
    /// </summary>
    private int money;
    private bool isDoubled;

    /// <summary>The gifts of guests besides their money.</summary>
    public enum NodeEnum
    {
        Like,
        Happy,
        Room,
        VIP,
    }

    // A hard level.
    private static bool PaysDouble => Level.Config.LevelType;

    public void OnClickContinue() => GoOn(HotelWindows.Leave);

    /// <summary>After the last level of a hotel its ticket comes first. On the other way, home shows it.</summary>
    public void OnClickNext() =>
        GoOn(static () =>
        {
            // The level is over, so deliveries may come, and the back key closes what opens now.
            Whereabouts.Instance.IsInTheGame = false;
            if (!WorldTrips.TryCelebrate())
                Interlude.Begin();
        });

    public void OnClickRV()
    {
        // One video pays at most, and none starts after an answer or while another is asked for.
        // The ad logic comes last, so it is not asked in those cases.
        if (isDoubled || IsAnswered || video.IsAsked || !AdLogicManager.Instance.ShouldShowRV(VideoPosition, withBI: true))
            return;
        AudioManager.Instance.StopAllSound();
        // Brings the celebration to its end first, so that the doubled count can start from the
        // finished sum.
        SkipAllCoinAnima();
        video.Watch(VideoPosition, OnRewardVideoSuccess);
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        video = new VideoRequest();
        BindClick(Buttons + "/ContinueButton", OnClickContinue);
        BindClick(Buttons + "/NextButton", OnClickNext);
        AdRewardedVideoPlacementMonitor.Bind(BindClick(Buttons + "/DoubleButton", OnClickRV).Node, VideoPosition);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        played = Level;
        // A negative number of stars counts as none.
        stars = Math.Max(0, Optional<int>(objs, 0));
        // An id that is missing or no number falls back to the level's own. The title and the
        // bonus multipliers depend on it.
        levelId = Number(objs, 1) ?? Level.Config.LevelId;
        money = Paid;
        isShown = false;
        GetItem<Label>("Root/Panel/Ribbon/Title").Text = LocalizationManager.Say(
            "UI_hotel_won",
            Number(objs, 2) ?? HotelUtils.GetLevelCntByLevelId(levelId)
        );
        // Stars and coins are in the balance already, so the bar starts without them: with 130
        // coins, 30 of them won, it shows 100 until they land.
        Count("StarButton").Text = $"{StarModel.Instance.StarNumber - stars}";
        Count("CoinButton").Text = $"{HotelCoinModel.Instance.CoinNumber() - money}";
        GetItem<Image>(Bar + "CoinButton/Root/Image").Sprite = HotelUtils.GetCurCoinSprite();
        GetItem<Image>(Result + "CoinsGained_Normal/Image").Sprite = HotelUtils.GetCurLevelVectoryCoin();
        GetItem<Image>(Result + "CoinsGained_Double/Image").Sprite = HotelUtils.GetCurLevelVectoryCoinDouble();
        GetItem(Result + "CoinsGained_Normal").Active = !PaysDouble;
        GetItem(Result + "CoinsGained_Double").Active = PaysDouble;
        GetItem(Buttons + "/DoubleButton").Active = AdLogicManager.Instance.ShouldShowRV(VideoPosition, withBI: true);
        // Needs levelId, which selects the map and with it the multipliers.
        ShowBonuses();
        // Opened once more, they stand there already.
        if (stars < 1 && GetItem(Result + "StarWon").Active)
            TakeTheMiddle();
        GetItem<UIScheduleGroup>("EventGroup").Init(UIScheduleSource.LevelResult);
        GetItem<Engine.Animation.Character>("Root/Pelican/Figure").Play("happy");
        AudioManager.Instance.PlaySound("sfx_ui_Account");
        AudioManager.Instance.PlaySound(Host.Random.Next(2) == 0 ? "vo_Waiter_Welldone" : "vo_Manager_Welldone");
        GetItem("Root/StarGroup").Active = stars > 0;
        // Must stay below the check for TakeTheMiddle, which reads the state from before: hidden
        // earlier, the coins would not be moved.
        GetItem(Result + "StarWon").Active = stars > 0;
        GetItem<Label>(Result + "StarWon/Count").Text = $"+{stars}";
        Get<Animator>()!.Play("LevelResult_appear");
        // No star will land to start the coins, so a wait does it.
        if (stars < 1)
            next = Tweens.Delay(WithoutStarSeconds, StartShowCoinEffect, Node);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        HotelSounds.GoOn();
        // Whoever closes the window leaves the level, unless that has gone already.
        if (!IsAnswered && Level is RunningLevel level && level == played)
            HotelWindows.Leave();
        // The coins for the video were added in silence.
        EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
    }

    // Without a star beside them, the coins stand in the middle.
    private void TakeTheMiddle()
    {
        // Total depends on which coin node is active, so that is set before. The shift is
        // relative: each call moves the parts another 110 to the left.
        GameObject[] parts = [GetItem("Image", Total), GetItem("CountBG/vfx_Coins_glow", Total), Figure.Node.Parent!];
        foreach (var part in parts)
            part.Anchored -= new Vector2(StarRoom, 0);
    }

    private void ShowBonuses()
    {
        // A map without a config gets a fresh one, so the cards can still be filled.
        var map = HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(HotelUtils.GetMapIdByLevelId(levelId)) ?? new();
        int[] worth = [map.LikeMultiplier, map.SmileMultiplier, map.RoomMultiplier, map.VIPMultiplier];
        foreach (var bonus in Enum.GetValues<NodeEnum>())
        {
            var card = GetItem($"{Result}GuestsNeeds/{BonusNodes[(int)bonus]}");
            var count = Level.Tally(bonus);
            // No tally hides the card, while a tally of 0 keeps it with 0 coins. Three likes at a
            // multiplier of 5 show 15.
            card.Active = count is not null;
            GetItem<Label>("Yes/Count", card).Text = $"{count}";
            ShowWorth(card, (count ?? 0) * worth[(int)bonus]);
        }
        GetItem<Image>(Result + "GuestsNeeds/VIP/Yes/Icon").Sprite = HotelUtils.GetCurCoinSprite();
        ShowWorth(GetItem(Result + "GuestsNeeds/Takings"), Level.Money);
        var row = GetItem(Result + "GuestsNeeds");
        // Counts the cards after they were switched. Five give 4 / 5 = 0.8; four or fewer keep
        // full size, and none does too, because the float division gives infinity and Min takes 1.
        row.Scale = new Vector2(Math.Min(1, CardsInARow / row.Children.Count(static card => card.Active)));

        void ShowWorth(GameObject card, int coins)
        {
            GetItem<Label>("Yes/Coins/Count", card).Text = $"{coins}";
            GetItem<Image>("Yes/Coins/Icon", card).Sprite = HotelUtils.GetCurCoinSprite();
        }
    }

    // The video is paid even if the window was closed.
    private void OnRewardVideoSuccess()
    {
        isDoubled = true;
        // Paid before ShowDoubled, because the counter reads the balance when the coins land and
        // must find the second payment there.
        StorageManager.Instance.InOneWrite(() =>
            HotelCoinModel.Instance.AddCoin(
                money,
                new(ItemChangeReason.Ads) { data1 = $"{VideoPosition}", data2 = $"{(int)VideoPosition}" },
                disEvent: false
            )
        );
        if (this)
            ShowDoubled();
    }

    /// <summary>
    /// Both ways share one Answer, so a quick tap on the other button cannot leave twice. The event
    /// is queued before the way is taken.
    /// </summary>
    private void GoOn(Action way) =>
        Answer(() =>
        {
            EventDispatcher.Queue(EventEnum.HOTEL_LEVEL_PASS_CONTINUE);
            way();
        });

    // Scripts may also write a number as a text.
    private int? Number(object[] objs, int at) => int.TryParse($"{Optional<object>(objs, at)}", out var number) ? number : null;

    private Label Count(string counter) => GetItem<Label>($"{Bar}{counter}/Root/CountText");
}
