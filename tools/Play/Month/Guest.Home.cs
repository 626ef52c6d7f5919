using Engine;
using Engine.Input;
using Game.Cards.Map;
using Game.Config;
using Game.Debug;
using Game.Events.BranchMap;
using Game.Events.Season;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Homecoming;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.UI;
using Game.Wallet;

namespace Play.Month;

// A visit: first what waits for her, then her levels, then the events.
internal sealed partial class Guest
{
    // A lesson or a window that is due has come by then.
    private const float LooksAround = 0.7f;

    private double? restsSince;
    private int plays;
    private int branchPlays;
    private bool wasInStore;

    // Picks the paid design that catches her eye: the same at each look, until she has chosen.
    private int taste;

    /// <summary>True once she has done all that she came for.</summary>
    public bool IsDone { get; private set; }

    public void BeginVisit(bool isFirstOfDay)
    {
        plays = AveragePlayer.PlaysAVisit;
        branchPlays = AveragePlayer.BranchPlaysAVisit;
        IsDone = false;
        wasInStore = wasInStore && !isFirstOfDay;
        restsSince = null;
    }

    private void AtHome(UIWindow window)
    {
        var home = (UIMainGroupController)window;
        var room = UIDecorationMainController.I;
        if (room is not null && IsAtRest(home, room))
        {
            restsSince ??= Time.RealNow;
            if (Time.RealNow - restsSince >= LooksAround)
                RunErrand(home, room);
            return;
        }
        restsSince = null;
        if (room is { SelectPanel.IsOpen: true })
            ChooseDesign(room);
        else if (UIDecorationMainController.NeedsScreen)
            Pupil.Tap(Corner);
    }

    private static bool IsAtRest(UIMainGroupController home, UIDecorationMainController room) =>
        WorldCheckModel.IsHomeFree && !home.IsCelebrating && !room.SelectPanel.IsOpen;

    private void RunErrand(UIMainGroupController home, UIDecorationMainController room)
    {
        diary.Settled();
        if (Errand(home, room) is not { } button)
            IsDone = !Redecorates(room);
        // A button that takes no tap yet is tried again at once.
        else if (button.Tap() || TapArrow(button))
            restsSince = null;
    }

    // A button beyond the end of its column comes by the column's arrow.
    private static bool TapArrow(GameObject button) =>
        button.GetAbove<ButtonColumn>() is { } column && column.Arrows.Children.Any(Sight.Tap);

    // The button of what she does next; null when all is done.
    private GameObject? Errand(UIMainGroupController home, UIDecorationMainController room)
    {
        if (HavrestMgr.Instance.IsOpen && HavrestMgr.Instance.GetHarvestCD() <= 0)
            return home.GetHavrestBtn;
        var waiting = home.Marked("DailyBonusEntrance")
            ?? home.Marked("DailyTaskButton")
            ?? home.Marked("MailButton")
            ?? Place(room);
        if (waiting is not null)
            return waiting;
        if (!wasInStore && Diary.Level >= AveragePlayer.StoreFromLevel)
        {
            wasInStore = true;
            return UIRoot.Instance.Node.All("CoinButton")[0];
        }
        var canPay = Coins >= Next.EnterGold || Holds(CardItemType.FreeTicket);
        if (plays > 0 && canPay)
            return home.Node.All("BtnNextGoToLevel")[0];
        var season = SeasonInstance.All.Any(CanClaimIn) ? home.Marked("SeasonMapBtn") : null;
        var marked = season ?? home.Marked("SlotButton") ?? home.Marked("UIEntranceCooking");
        if (marked is not null)
            return marked;
        if (plays > 0)
            diary.Today.CutShort++;
        plays = 0;
        return BranchInstance.All.Where(WantsOuting).Select(branch => home.GetButton(branch.Button)).FirstOrDefault();
    }

    // The broom or a bubble for which she has the stars.
    private static GameObject? Place(UIDecorationMainController window)
    {
        if (UIDecorationMainController.CurrentRoom is not { } room)
            return null;
        if (room.NeedClean)
            return UserData.Instance.CanAfford(Purchases.CleanPrice(room)) ? window.CleanBtn.Find("PlaceBg") : null;
        return room
            .Data.SuggestNodesDic.Keys.Where(id => room.Data.IsNodeOwned(id) || Purchases.CanAffordNode(room.GetNode(id)!))
            .Select(id => window.GetBubbleTransform(id)?.FindDeep("PlaceBg_Rectangle"))
            .FirstOrDefault();
    }

    // With the whole hotel furnished, she goes back for the designs that she did without.
    private bool Redecorates(UIDecorationMainController window)
    {
        if (!RoomManager.Instance.IsHotelComplete || UIDecorationMainController.CurrentRoom is not { } room)
            return false;
        foreach (var place in room.AllNodesDic.Values.Where(place => Fancy(place.ItemListWithOutOld) is not null))
        {
            var middle = place.Offset * Room.RestingZoom;
            var pixel = Camera.Interface.CanvasToScreen(middle);
            if (room.TapTest(pixel) != place || Pointer.NodeAt(pixel) != window.Node.Find("Root/Room"))
                continue;
            Pupil.Tap(middle);
            return true;
        }
        return false;
    }

    // One of the paid designs catches her eye; null if that is too dear.
    private RoomItem? Fancy(IEnumerable<RoomItem> designs)
    {
        var paid = designs.Where(static design => design is { IsPurchased: false, Price.Count: > 0 }).ToList();
        return
            paid.Count > 0 && paid[taste % paid.Count] is var fancy && AveragePlayer.BuysDesign(Coins, fancy.Price[0].count, Next)
            ? fancy
            : null;
    }

    private void ChooseDesign(UIDecorationMainController window)
    {
        if (window.Status != UIDecorationMainController.DecoStatus.Decorating)
            return;
        var cells = window.SelectPanel.Cells;
        var fancy = Fancy(cells.Select(static cell => cell.Item));
        var choice = cells.First(cell => fancy is null ? cell.Item is { Price.Count: 0, WatchVideo: false } : cell.Item == fancy);
        if (!choice.GameObject!.Find("SelectedBase")!.Active)
            choice.GameObject.Tap();
        else if (window.SelectPanel.ConfirmSelectBtn.Tap())
            taste = whim.Next();
    }

    private static bool Holds(CardItemType item) => CardPlayerModle.Instance.GetItemCountByItemType(item) > 0;
}
