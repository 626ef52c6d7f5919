/*
 * Offers another try at a failing level for diamonds. Opening reads the kind of chance, fixes the
 * cost, and lays out the panel, the reason and the price. Buying goes through Decide, which clears
 * IsBuyingChance before the choice runs; giving up closes the window first and only then ends the
 * level. That flag lives on ClientMgr and is raised on opening. Panel and Decide are shared with
 * the subclass that offers a video.
 */
using Engine.UI;
using Game.Frame;
using Game.UI;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// Sells a level that is about to be lost one more try, dearer each time. Argument: the <see cref="LevelChanceType"/>; without one
/// the level is given up.
/// </summary>
public class LevelChanceController : LevelWindow
{
    private const int InitCost = 40;
    private const int IncreaseCost = 40;

    /// <summary>
    /// Worked out once on opening, so the price shown, the check and the payment use the same
    /// number.
    /// </summary>
    private int cost;

    public LevelChanceType CurrentChanceType { get; private set; }

    /// <summary>From the third chance on, the staff get faster too.</summary>
    protected static bool ShowMore => Level.BuyReviveCnt > 1;

    /// <summary>
    /// GuestOver has a panel of its own; the other kinds share the second.
    /// </summary>
    protected string Panel => CurrentChanceType == LevelChanceType.GuestOver ? "Chance1" : "Chance2";

    public void TakeChance()
    {
        if (IsAnswered)
            return;
        // Too few diamonds leave the offer unanswered, so the player can get more and press again.
        if (HotelDiamondModel.Instance.DiamondNumber() < cost)
        {
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFailBundlePurchaseFail, "no_diamond");
            HotelWindows.OfferDiamonds("level");
            return;
        }
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventFailBundlePurchaseSuccess, $"{CurrentChanceType}");
        // Payment and chance go into one storage write, so that they are saved together.
        Decide(() =>
            StorageManager.Instance.InOneWrite(() =>
            {
                HotelDiamondModel.Instance.CostDiamond(cost, new(ItemChangeReason.Respawn) { data1 = $"{Level.Config.LevelId}" });
                Level.TakeChance(CurrentChanceType);
            })
        );
    }

    /// <summary>The level is lost when the window has disappeared.</summary>
    public void GiveUpChance() => Answer(() => Close(static () => Level.GiveUp()));

    protected override void PrivateAwake()
    {
        BindClick("Root/ConfirmButton", TakeChance);
        BindClick("Root/BGGroup/CloseButton", GiveUpChance, "sfx_ui_Common_Cancel");
        BindClick("Diamonds", static () => HotelWindows.OfferDiamonds("level"));
    }

    protected override void AddEventListener()
    {
        base.AddEventListener();
        // Diamonds can change while the offer is open, for instance after a purchase, and the
        // price must then be marked anew.
        AddEvent(Frame.EventEnum.CHANGE_DIAMOND, _ => ShowPrice());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteFalilLevel);
        // Raised even when no chance was passed; closing the window lowers it again on that path.
        ClientMgr.Instance.IsBuyingChance = true;
        CurrentChanceType = Optional(objs, 0, or: LevelChanceType.None);
        if (CurrentChanceType == LevelChanceType.None)
        {
            GiveUpChance();
            return;
        }
        // With none bought before, the cost is 40; after one it is 80, after two 120.
        cost = InitCost + Level.BuyReviveCnt * IncreaseCost;
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventFailBundleRevive);
        foreach (var panel in (string[])["Chance1", "Chance2"])
            GetItem($"Root/{panel}").Active = panel == Panel;
        GetItem($"Root/{Panel}/DescribeText1").Active = !ShowMore;
        GetItem($"Root/{Panel}/DescribeText2").Active = ShowMore;
        GetItem($"Root/{Panel}/Speed").Active = ShowMore;
        LevelGoals.ShowOutcome(GetItem("Root/ObjectivesGroup/Objectives"), Level);
        ShowReason();
        ShowPrice();
        Appear();
    }

    /// <summary>
    /// Covers giving up, which does not pass through Decide.
    /// </summary>
    protected override void OnCloseWindow(bool destroy) => ClientMgr.Instance.IsBuyingChance = false;

    /// <summary>
    /// The choice runs before the window has disappeared. The level goes on then, and a new failure must be able to open a new
    /// offer.
    /// </summary>
    protected void Decide(Action choice) =>
        Answer(() =>
        {
            ClientMgr.Instance.IsBuyingChance = false;
            choice();
        });

    private void ShowReason()
    {
        // When several mishaps have happened, the last in the order of Mishaps wins, not the
        // latest in time: a missed guest and a drop give the drop. With none, the remaining time
        // decides between the two other titles.
        var mishap = LevelGoals.Mishaps.LastOrDefault(Level.FaildReason.Contains, eFaildConditionType.None);
        GetItem<Label>("Root/BGGroup/Ribbon/Title").Key = mishap switch
        {
            eFaildConditionType.MissGuest => "UI_hotel_chance_guest",
            eFaildConditionType.Drop => "UI_hotel_chance_drop",
            eFaildConditionType.MissOrder => "UI_hotel_chance_order",
            _ => Level.LastTime > 0 ? "UI_hotel_chance_empty" : "UI_hotel_chance_time",
        };
        var scene = mishap switch
        {
            eFaildConditionType.MissGuest => "scenes/mishap-guest",
            eFaildConditionType.Drop => "scenes/mishap-bin",
            eFaildConditionType.MissOrder => "scenes/mishap-order",
            _ => "scenes/hurry",
        };
        GetItem<Image>("Root/Scene").Show(scene);
        // None has no card to borrow an icon from: NodeOf would give "Goal0", as the cards count
        // from 1.
        if (mishap == eFaildConditionType.None)
            return;
        var icon = GetItem<Image>($"Root/ObjectivesGroup/Objectives/{LevelGoals.NodeOf(mishap)}/Icon");
        GetItem<Image>("Root/Chance2/Icon").Sprite = icon.Sprite;
    }

    private void ShowPrice()
    {
        var price = GetItem<Label>("Root/Tag/Count");
        var owned = HotelDiamondModel.Instance.DiamondNumber();
        price.Text = $"{cost}";
        // Paying lowers the number owned. With 50 diamonds and a cost of 40, the 10 left would
        // mark a price just paid as too high, so the mark stays as it was after an answer.
        if (!IsAnswered)
            PriceLabel.Mark(price, owned >= cost);
        GetItem<Label>("Diamonds/Root/CountText").Text = $"{owned}";
    }
}
