/*
 * Lets the player set a bet and choose boosters, then hands both to LevelStart as one LevelEntry.
 * OnOpenWindow resets the choice and fills the view, and after that SetBetPro redraws the bet and
 * price whenever the bet or the player's coins change. Taps on boosters go through
 * OnPassFrontItemUse, which keeps the list of chosen ids and the look of the slots in step. Both
 * start buttons end in StartLevel, the one with the video at a reduced price. That closes the
 * window first and only then starts the level, or opens the shop if the player cannot pay.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Map;

/// <summary>
/// Before a level: its number, the bet, and the boosters to take along. Arguments: place and map, as in <see cref="LevelEntry"/>.
/// </summary>
[WindowPath(Path)]
public sealed partial class PassEnterTipWindow : UIWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/PassEnterTip";
    private const int Slots = 4;
    private const float HelpLeaves = 0.35f;
    private static readonly Vector2 UnderBoosters = new(214, -222);
    private static readonly Vector2 BesideVideo = new(312, -222);

    // There are three pictures of bets; a fourth bet begins with the first again.
    private const int BetPictures = 3;

    /// <summary>
    /// Filled once in PrivateAwake. Slot i shows entry i of enterPassItemIdList; slots beyond the
    /// end of that list are hidden.
    /// </summary>
    private readonly PassFrontItem[] items = new PassFrontItem[Slots];
    /// <summary>
    /// Ids of the boosters the player takes along, without duplicates: Choose checks before it
    /// adds. Emptied at each opening.
    /// </summary>
    private readonly List<int> sureEnterPassItemIdList = [];
    private CardPassData cardPassData = null!;
    private List<int> betProArr = [];
    private List<int> enterPassItemIdList = [];
    private MapType enterMapType;
    private int place;
    /// <summary>
    /// Index into betProArr, from 0. SelectBet refuses values outside the list; SetBetPro does not
    /// check, so its callers must pass a valid one.
    /// </summary>
    private int curSelectBetProIndex;
    /// <summary>
    /// Set by StartLevel before the window closes, so that neither a second tap nor a late video
    /// starts the level again.
    /// </summary>
    private bool isStarting;
    private Slider slider = null!;
    private Image betImage = null!;
    private Image costIcon = null!;
    private Label betText = null!;
    private Label costText = null!;
    private Button less = null!;
    private Button more = null!;
    private GameObject help = null!;
    private GameObject dealer = null!;
    private GameObject video = null!;
    private VideoRequest videos = null!;

    /// <summary>Whether a level starts already, or will after a video.</summary>
    private bool IsUnderWay => isStarting || videos.IsAsked;

    private int curSelectBetPro => betProArr[curSelectBetProIndex];

    /// <summary>Where a lesson points to.</summary>
    public GameObject GetStartGameBtn => GetItem("Root/StarGameBtn");

    /// <summary>Where a lesson points to.</summary>
    public GameObject GetAddButton => more.Node;

    /// <summary>The slot of a booster, if it is offered.</summary>
    public PassFrontItem? GetPassFrontItemByItemId(int itemId) =>
        Array.Find(items, item => item.Node.Active && item.ItemId == itemId);

    /// <summary>Where a lesson points to.</summary>
    internal GameObject? SlotOf(CardItemType booster) =>
        GetPassFrontItemByItemId(CardPassItemModle.ItemTypeToItemId(booster))?.Node;

    protected override void PrivateAwake()
    {
        GivesWayTo<PassFrontItemBuyWindow>();
        OpenSound = "Solitaire_Pop01";
        const string Bets = "Root/ChangeBetGroup/BetSliderGroup/";
        const string Buttons = "Root/ChangeBetGroup/BetButtonGroup/";
        slider = GetItem<Slider>(Bets + "Slider");
        // The slider counts from 1 and the bets from 0: value 1 is index 0, value 3 is index 2.
        slider.Changed += value => SelectBet((int)value - 1);
        betImage = GetItem<Image>(Bets + "BetImage");
        betText = GetItem<Label>(Bets + "BetArrow/Count");
        // Neither button checks for the end of the list, because SelectBet ignores an index
        // outside it.
        less = BindClick(Buttons + "SubGroup", () => SelectBet(curSelectBetProIndex - 1), "Solitaire_Click01");
        more = BindClick(Buttons + "AddButton", () => SelectBet(curSelectBetProIndex + 1), "Solitaire_Click01");
        costIcon = GetItem<Image>("Root/ChangeBetGroup/CostGroup/ItemIcon/Image");
        costText = GetItem<Label>("Root/ChangeBetGroup/CostGroup/PassCostTextValue");
        BindClick("Root/StarGameBtn", OnStartGameBtn, "Solitaire_Click01");
        video = BindClick("Root/AdGameBtn", OnAdGameBtn, "Solitaire_Click01").Node;
        videos = new VideoRequest();
        AdRewardedVideoPlacementMonitor.Bind(GetItem("Root/AdGameBtn"), RewardedVideoPositionEnum.CardPassTicket);
        BindClick("Root/BGGroup/CloseButton", () => Close(), "Solitaire_Click02");
        BindCover("MaskImg", () => Close(), "Solitaire_Click02");
        for (var i = 0; i < Slots; i++)
        {
            var path = $"Root/PropsGroup/PassFrontItemList/CleanProp{i + 1}";
            // Declared inside the loop, so that each click handler keeps its own slot. A variable
            // shared by the loop would leave them with the last one.
            var item = GetItem<PassFrontItem>(path);
            items[i] = item;
            BindClick(path, () => OnPassFrontItemUse(item), "").Careful = true;
        }
        help = GetItem("Root/TipGroup/PropHelpTip");
        dealer = GetItem("Root/Scene/Dealer");
        BindClick("Root/PropsGroup/PassFrontItemHelpBtn", () => ShowHelp(true), "Solitaire_Click01");
        ClosesOnBack(help, BindCover("Root/TipGroup/PropHelpTip", () => ShowHelp(false), "Solitaire_Click02").Tap);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        CommonCutSceneCtrl.Instance.Prepare();
        // Places count from 0, so the number of levels won is also the place of the next level:
        // after 12 wins it is place 12, shown as level 13.
        place = Optional<int?>(objs, 0) ?? CardPassModle.LevelsWon;
        enterMapType = Optional(objs, 1, or: MapType.MapNormal);
        var levels = CardPassModle.Instance;
        // A place without a level falls back to the first level, so the rest of the window can
        // rely on cardPassData.
        cardPassData = levels.GetCardPassDataByMapType(place, enterMapType) ?? levels.GetFirstPassData()!;
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowPlay");
        betProArr = CardPassGlobalModle.Settings.PassBetProArr;
        sureEnterPassItemIdList.Clear();
        enterPassItemIdList = CardPassMapUtils.Instance.GetEnterPassShowItemList(cardPassData);

        ShowLevel();
        for (var i = 0; i < Slots; i++)
        {
            var isOffered = i < enterPassItemIdList.Count;
            items[i].Node.Active = isOffered;
            if (isOffered)
                items[i].Show(enterPassItemIdList[i], isChosen: false);
        }
        // At most as many steps as there are pictures: two bets give 2, five bets give 3. The bets
        // beyond are reached with the add button.
        slider.Max = Math.Min(betProArr.Count, BetPictures);
        // SetBetPro and not SelectBet, which would return early when the index is 0 already,
        // leaving the price undrawn, and would otherwise play a sound and open a tip.
        SetBetPro(0);
        // Comes last, because the lessons look up boosters among the slots that were just filled
        // and made active.
        Teach();
    }

    protected override void AddEventListener()
    {
        // A booster that was just bought is taken along at once.
        AddEvent<PassFrontItem>(EventEnum.PassFrontItemBuySuccess, item =>
        {
            if (item)
                Choose(item);
        });
        // The bet stays the same, but the price, the note and the video button depend on what the
        // player can pay now. SelectBet would ignore an unchanged index.
        AddEvent(EventEnum.CHANGE_GOLD, _ => SetBetPro(curSelectBetProIndex));
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson => TapForLesson(lesson.guideType));
        AddEvent<GameGuideTypeEvent>(EventEnum.OnLessonEnded, lesson => TapForLesson(lesson.guideType));
    }

    // Closes the notice about the bet, which the lesson has explained.
    protected override void OnCloseWindow(bool destroy) => CommonTipsCtrl.Instance.CloseNotice();

    // The pelican disappears from this picture while he speaks in a lesson.
    protected override void Tick(float dt) => dealer.Active = GameGuideWindow.I is not { IsSpeaking: true };

    private void ShowLevel()
    {
        var isBranch = enterMapType != MapType.MapNormal;
        // Once levels repeat, the record of the earlier level with the same layout is shown.
        var isNew = !isBranch && place >= CardPassModle.LevelsWon;
        // On the main map a level not yet won shows no stars and its record is not read. With 12
        // levels won, place 12 gives 0 while place 11 shows its record. Branch levels read theirs
        // regardless of place.
        var stars = isNew
            ? 0
            : MapDifferenceUtil.Instance.GetCurStorageCardPassDataByPassId(enterMapType, cardPassData.Id).StarNum;
        for (var i = 1; i <= 3; i++)
            GetItem($"Root/StarPanel/Star{i}").Active = i <= stars;
        // A branch level goes by its name, a main level by its place counted from 1.
        GetItem<Label>("Root/MiddleGroup/PassNameText").Text = isBranch ? cardPassData.PassName : $"{place + 1}";
        GetItem("Root/BGGroup/Normal").Active = !cardPassData.IsHard;
        GetItem("Root/BGGroup/Ribbon").Active = !cardPassData.IsHard;
        GetItem("Root/BGGroup/Hard").Active = cardPassData.IsHard;
        GetItem("Root/BGGroup/RibbonHard").Active = cardPassData.IsHard;
        GetItem("Root/HardTag").Active = cardPassData.IsHard;
        GetItem("Root/ChangeBetGroup/BetButtonGroup").Active = !isBranch;
        GetItem("Root/ChangeBetGroup/BetSliderGroup").Active = !isBranch;
        GetItem("Root/ChangeBetGroup/Treasure").Active = isBranch;
        GetItem<Label>("Root/ChangeBetGroup/Winnings").Key = isBranch ? "UI_enter_branch_desc" : "UI_enter_bet_desc";
        // Each table has a small picture of the same name in "scenes".
        GetItem<Image>("Root/Scene").Show("scenes/" + CardPassDefine.TableOf(cardPassData.BgName));
    }

    /// <summary>
    /// The player's way to change the bet, from the slider or the buttons, with sound and tip. An
    /// index outside the list or equal to the current one does nothing, so dragging within one step
    /// stays silent.
    /// </summary>
    private void SelectBet(int index)
    {
        if (index < 0 || index >= betProArr.Count || index == curSelectBetProIndex)
            return;
        SetBetPro(index);
        // Beside the title it hides nothing.
        CommonTipsCtrl.Instance.OpenTipsAt(
            Vector2.Transform(new Vector2(134, 124), GetItem("Root/ChangeBetGroup").ToCanvas),
            $"{curSelectBetPro} {Label.Translate("UI_mainUI_Winnings")}"
        );
        AudioManager.Instance.PlaySound("Solitaire_sceneCardSendPre");
        // Ends a punch still in progress, so that quick taps do not start the next one from a
        // picture that is partly enlarged.
        betImage.Node.KillTweens(complete: true);
        betImage.Node.PunchScale(0.15f, 0.35f);
    }

    /// <summary>
    /// Shows a bet without sound or tip, and draws the price anew even if the index is unchanged.
    /// Opening the window and a change of coins rely on that.
    /// </summary>
    private void SetBetPro(int index)
    {
        curSelectBetProIndex = index;
        // Index 2 gives picture 3, and index 3 gives 3 % 3 + 1 = 1 again.
        var picture = index % BetPictures + 1;
        // Silent, because a Changed event would lead back into SelectBet. For index 3 the slider
        // stands at 1, which would select bet 0.
        slider.SetSilently(picture);
        betImage.Show($"level/bet-{picture}");
        betText.Text = $"x{curSelectBetPro}";
        var isFirst = index == 0;
        var isLast = index == betProArr.Count - 1;
        // Both buttons have two looks, one for use and one for the end of the list. With a single
        // bet both show the end.
        GetItem("SubButton1", less.Node).Active = !isFirst;
        GetItem("SubButton2", less.Node).Active = isFirst;
        GetItem("AddButton1", more.Node).Active = !isLast;
        GetItem("AddButton2", more.Node).Active = isLast;
        ShowPrice();
    }

    /// <summary>
    /// Shows what the current bet costs: tickets when they suffice, otherwise coins. The note and
    /// the video offer follow from the same decision.
    /// </summary>
    private void ShowPrice()
    {
        var withTicket = CardPassCtrl.IsEnterFreeTicketEnough(curSelectBetPro);
        costIcon.Show(withTicket ? "icons/ticket" : "icons/coin");
        var priced = CardPassCtrl.PricedAs(cardPassData, enterMapType);
        // From here cost counts tickets or coins, depending on withTicket.
        var cost = withTicket ? CardUtil.GetPassEnterCost(1, curSelectBetPro) : CardPassCtrl.CoinPrice(priced, curSelectBetPro);
        CommonUtils.ShowCoinPrice(costText, cost);
        // Must follow ShowCoinPrice, which was given a number of tickets here. That the price can
        // be paid was settled by withTicket.
        if (withTicket)
            PriceLabel.Mark(costText, canPay: true);
        var tickets = CardPlayerModle.Instance.GetItemCountByItemType(CardItemType.FreeTicket);
        GetItem<Label>("Root/NoteText").Text = LocalizationManager.Say(NoteFor(priced, cost, tickets, withTicket), tickets);
        video.Active = !withTicket && AdLogicManager.Instance.IsRVUnlocked(RewardedVideoPositionEnum.CardPassTicket);
        // The text has the middle of the column or, beside the video, the rest.
        GetItem("Root/NoteText").Anchored = video.Active ? BesideVideo : UnderBoosters;
        // The reduced coin price for the same bet, offered for watching a video. Within this
        // method the name hides the button field of the same name.
        var less = CardPassCtrl.CoinPrice(priced, curSelectBetPro, isCostReduce: true);
        CommonUtils.ShowCoinPrice(GetItem<Label>("CostGroup/PassCostTextValue", video), less);
        // The saving in percent: a cost of 3000 and a reduced price of 2000 give 100 - 66 = 34,
        // since the division drops the fraction. 100L keeps the product from overflowing an int,
        // and Max avoids dividing by zero. When a ticket pays, cost is no coin price, but then the
        // video button is hidden.
        GetItem<Label>("Saving/Text", video).Text = $"-{100 - 100L * less / Math.Max(cost, 1)}%";
    }

    /// <summary>The text under the boosters: about the price when there is something to say, else about the level.</summary>
    private string NoteFor(CardPassData priced, int cost, int tickets, bool withTicket)
    {
        // The first case that applies wins, so the order is the priority. The checks below may
        // take cost as coins, because the case of tickets has returned here.
        if (withTicket)
            return "UI_enter_ticket_desc";
        if (cost > CardPlayerModle.Instance.GetPlayerCoinCount())
            return WayToPay(priced);
        // Tickets are left, yet too few for this bet, or withTicket would have been true. On the
        // first bet the hint is left out, as there is no lower one to go to.
        if (tickets > 0 && curSelectBetProIndex > 0)
            return "UI_enter_few_tickets_desc";
        if (cardPassData.IsHard)
            return "UI_enter_hard_desc";
        return items.Any(static item => item.IsOpen) ? "UI_enter_boosters_desc" : "UI_enter_first_desc";
    }

    /// <summary>What helps a player who is short of coins: a lower bet, her mail, the harvest or the shop.</summary>
    private string WayToPay(CardPassData priced)
    {
        // Looks only at bets before the current one. On the first bet the range is empty, Exists
        // gives false, and the next remedy is tried.
        if (betProArr[..curSelectBetProIndex].Exists(CanPay))
            return "UI_enter_lower_desc";
        if (CardPlayerModle.Instance.HasCoinsInMail())
            return "UI_enter_mail_desc";
        return HavrestMgr.Instance.IsOpen ? "UI_enter_short_desc" : "UI_enter_shop_desc";

        // The same choice of tickets or coins as in LevelStart.CanPay, at the full price.
        bool CanPay(int bet) => CardPassCtrl.IsEnterFreeTicketEnough(bet) || CardPassCtrl.IsCoinEnough(priced, bet);
    }

    /// <summary>
    /// A tap has four outcomes, checked in this order: a locked booster only shakes, a chosen one
    /// is put back, an owned one is chosen, and one the player lacks opens the window to buy it.
    /// After a purchase the PassFrontItemBuySuccess event chooses it. Nothing is taken from the
    /// player's stock here; only the list changes.
    /// </summary>
    private void OnPassFrontItemUse(PassFrontItem item)
    {
        if (!item.IsOpen)
        {
            AudioManager.Instance.PlaySound("sfx_Level_Angry");
            item.Node.KillTweens(complete: true);
            item.Node.Shake(8, 0.35f);
        }
        else if (sureEnterPassItemIdList.Contains(item.ItemId))
        {
            sureEnterPassItemIdList.Remove(item.ItemId);
            AudioManager.Instance.PlaySound("Solitair_ChapterClick");
            item.Show(item.ItemId, isChosen: false);
        }
        else if (UserData.Instance.GetRes(item.ItemId) > 0)
        {
            Choose(item);
            AudioManager.Instance.PlaySound(SoundOf(CardPassItemModle.ItemIdToItemType(item.ItemId)));
        }
        else
        {
            CommonTipsCtrl.Instance.CloseNotice();
            UIManager.Instance.OpenWindow(PassFrontItemBuyWindow.Path, UIWindowType.PopupTip, cardPassData, item, item.ItemId);
        }
    }

    /// <summary>
    /// Called for a tap and after a purchase. An id already in the list is not added twice, though
    /// the slot is still redrawn and punched.
    /// </summary>
    private void Choose(PassFrontItem item)
    {
        if (!sureEnterPassItemIdList.Contains(item.ItemId))
            sureEnterPassItemIdList.Add(item.ItemId);
        item.Show(item.ItemId, isChosen: true);
        item.Node.KillTweens(complete: true);
        item.Node.PunchScale(0.18f, 0.4f);
    }

    /// <summary>
    /// Boosters not named here, CollectNormalCard among them, share the last sound.
    /// </summary>
    private static string SoundOf(CardItemType booster) =>
        booster switch
        {
            CardItemType.ClearAllSpecialCard => "sfx_Click_BeginPro_Vacuuming",
            CardItemType.CurrencyDouble => "sfx_Click_BeginPro_Double",
            CardItemType.AllCardToBlack => "sfx_Click_BeginPro_Allspades",
            _ => "sfx_Click_BeginPro_Movecard",
        };

    private void ShowHelp(bool show)
    {
        // While it leaves, taps already reach the window.
        help.GetOrAdd<Group>().BlocksPointers = show;
        if (!show)
        {
            // The help stays active until it has shrunk, and is hidden only when the tween
            // completes.
            GetItem("PropGroup", help).ScaleTo(0, HelpLeaves).OnComplete(() => help.Active = false);
            return;
        }
        CommonTipsCtrl.Instance.CloseNotice();
        help.Active = true;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickHelp", extras: ("source", "play_pop"));
        for (var i = 0; i < Slots; i++)
        {
            var row = GetItem($"PropGroup/PropDesc{i + 1}", help);
            // The rows follow the order of the slots. A row without an offered booster is hidden
            // and skipped, since reading the list at its index would fail.
            row.Active = i < enterPassItemIdList.Count;
            if (!row.Active)
                continue;
            var item = CardPassItemModle.GetItemConfigByItemId(enterPassItemIdList[i])!;
            GetItem<Image>("Icon", row).Show(item.ItemIcon);
            GetItem<Label>("Name", row).Key = item.ItemName;
            GetItem<Label>("Count", row).Key = item.ItemDesc;
        }
        CommonUtils.TweenOpen(GetItem("PropGroup", help));
    }

    private void OnStartGameBtn()
    {
        // Also covers the time in which a video is asked for, so the level cannot start at full
        // price while the reduced one is pending.
        if (IsUnderWay)
            return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "play_pop", ("source", "play_pop"));
        CommonTipsCtrl.Instance.CloseNotice();
        StartLevel(isCostReduce: false);
    }

    private void OnAdGameBtn()
    {
        if (IsUnderWay)
            return;
        CommonTipsCtrl.Instance.CloseNotice();
        // If the player cannot pay the lower price either, the store opens at once instead of the video.
        if (!LevelStart.CanPay(Entry(isCostReduce: true)))
            StartLevel(isCostReduce: true);
        else
            videos.Watch(RewardedVideoPositionEnum.CardPassTicket, () =>
            {
                // Told before the check below, so the watched video is reported even when it no
                // longer starts a level.
                VideoRequest.TellWatched(RewardedVideoPositionEnum.CardPassTicket);
                // A late video finds the level begun already.
                if (mIsOpen && !IsClosing && !isStarting)
                    StartLevel(isCostReduce: true);
            });
    }

    /// <summary>
    /// Both lists are copied into the entry. The window clears and refills its own list of chosen
    /// boosters when it opens again, which must not change an entry already handed over.
    /// </summary>
    private LevelEntry Entry(bool isCostReduce) =>
        new(place, curSelectBetPro, [.. sureEnterPassItemIdList], [.. enterPassItemIdList], enterMapType, isCostReduce);

    /// <summary>Closes, and then starts the level or leads a player who cannot pay for it to the store.</summary>
    private void StartLevel(bool isCostReduce)
    {
        isStarting = true;
        // Built before closing, so that the level gets the bet and boosters as they were at the
        // tap.
        var entry = Entry(isCostReduce);
        Close(() =>
        {
            // Asked only after the window has closed, as this may have changed in the meantime. If
            // a level window is open by then, neither a level nor the shop is opened.
            var isAnotherOpen = CardPassCtrl.Instance.IsOpenCardPassWindow;
            if (!isAnotherOpen && !LevelStart.TryStart(entry))
                CardPassCtrl.OpenShop();
        });
    }
}
