/*
 * Builds the journal as a stack of two-sided papers and turns them. PrivateAwake must find the
 * book and its tabs first, because OnOpenWindow fills the pages, hands the papers to the PageBook
 * and then places the tabs. An open spread shows the back of the paper before and the front of the
 * current one, and the paper numbers follow from that. The pages do not call the controller: their
 * taps arrive as events, which turn to a hotel or open a tip. After a flip, OnFlipPageEnd slides
 * the tabs in or out by the current paper.
 */
using Engine;
using Engine.Animation;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>The book of the player's hotels: first all together, then a spread for each with its stars and reviews.</summary>
[WindowPath(UINameConst.JournalUI)]
public sealed partial class JournalController : UIWindow
{
    public const string JournalImageAtlas = "JournalImage/JournalImage";
    public const string JournalIconAtlas = "JournalIcon/JournalIcon";

    private const string Book = "Root/PageGroup/Book";
    private const string Tabs = "Root/PageButtonGroup/";
    /// <summary>
    /// The paper whose front is the list of hotels; the group page faces it as the back of paper 0.
    /// </summary>
    private const int HomePage = 1;
    private const float SlideSeconds = 0.25f;
    private const float PopSeconds = 0.25f;

    /// <summary>
    /// From map id to the paper whose front is that hotel's right page. The first hotel has paper
    /// 2, the second 3.
    /// </summary>
    private readonly Dictionary<int, int> mapPages = [];
    private PageBook book = null!;
    private GameObject previous = null!;
    private GameObject next = null!;
    private GameObject toGroup = null!;
    private JournalHotelInfoUI? curInfo;
    private JournalHotelRightUI? curReviews;

    protected internal override bool IsSpent => true;

    // The tapped page may be turning away, and both taps of a quick pair arrive before the first has covered the book.
    private bool CanShowTip => !book.IsFlipping && !BubbleCloseButtonController.Instance.Node.Active;

    /// <summary>Opens the journal at the page of the current hotel, or at the flyleaf when that has none.</summary>
    public static void Open() => UIManager.Instance.OpenWindow(UINameConst.JournalUI, UIWindowType.Normal);

    /// <summary>Null while the current map is not in the book.</summary>
    public GameObject? GetStarRatingTrans() => curInfo?.GetStarRateRect();

    /// <summary>
    /// Null in the same case as the star rating, because both pages are kept together in
    /// OnOpenWindow.
    /// </summary>
    public GameObject? GetCommentTrans() => curReviews?.GetCommentTopRect();

    // With the sound of its tab comes the click that everything on the pages makes.

    public void ClickOnPrePage()
    {
        Click();
        book.FlipBack();
    }

    public void ClickOnNextPage()
    {
        Click();
        book.FlipForward();
    }

    public void ClickOnGotoGroup()
    {
        Click();
        book.FlipTo(HomePage);
    }

    public void ClickOnClose() => Close();

    protected override void PrivateAwake()
    {
        book = GetItem<PageBook>(Book);
        book.Flipped += OnFlipPageEnd;
        previous = BindClick(Tabs + "PageUpBtn", ClickOnPrePage).Node;
        next = BindClick(Tabs + "PageDownBtn", ClickOnNextPage).Node;
        toGroup = BindClick(Tabs + "LeftGotoBtn", ClickOnGotoGroup).Node;
        BindClick("Root/CloseButton", ClickOnClose);
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.OnClickJournalHotelHelp, _ => ShowTip(GetItem("Root/JournalUIHelp_Normal")));
        AddEvent(EventEnum.OnClickJournalVipHelp, _ => ShowTip(GetItem("Root/JournalUIHelp_Special")));
        AddEvent<HotelReputation>(EventEnum.OnClickJournalHotelItem, row => FlipToHotel(row.MapId));
        // Shows what the next reputation level gives: at level 2 it asks for the row of level 3.
        // At the highest level there is no such row and nothing opens. CanShowTip is asked before
        // ShowTip asks it again, so that a tap that comes too early does not refill the tip.
        AddEvent<int>(EventEnum.OnClickReputationReward, mapId =>
        {
            var model = HotelReputationModel.Instance;
            if (!CanShowTip || model.GetReputationConfig(mapId, model.GetCurLv(mapId) + 1) is not { } row)
                return;
            var tip = GetItem<JournalRewardTip>("Root/JournalUIRewardTip");
            if (tip.Show(row))
                ShowTip(tip.Node);
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var maps = JournalEntries.Hotels();
        var current = ClientMgr.Instance.CurMapId;
        var group = GetItem<JournalGroupInfoUI>(Book + "/JournalUI_Group_L");
        var list = GetItem<JournalHotelListUI>(Book + "/JournalUI_Group_R");
        var blank = GetItem(Book + "/EmptyPage");
        group.Show(maps);
        list.Show();
        // Each paper is a front and a back. Paper 0 has the blank flyleaf in front and the group
        // page behind; paper 1 has the list in front and a blank back until a hotel follows.
        List<PageBook.Paper> papers = [new(blank, group.Node), new(list.Node, blank)];
        foreach (var mapId in maps)
        {
            var left = AddPage("JournalUI_Hotel_L").Add<JournalHotelInfoUI>();
            var right = AddPage("JournalUI_Hotel_R").Add<JournalHotelRightUI>();
            left.Show(mapId);
            right.Show(mapId);
            // Must come before the Add below: the count is then the index that this hotel's paper
            // is about to get.
            mapPages[mapId] = papers.Count;
            // The left page is the back of the paper before, the right page the front of the next.
            papers[^1] = papers[^1] with { Back = left.Node };
            // The blank back stays only on the last paper; the next hotel replaces it with its
            // left page.
            papers.Add(new(right.Node, blank));
            if (mapId == current)
            {
                curInfo = left;
                curReviews = right;
            }
        }
        book.FirstPaper = HomePage;
        // With two hotels there are four papers and the last is 3. With none it is 1, the same as
        // FirstPaper, so neither turning tab is wanted there.
        book.LastPaper = papers.Count - 1;
        // A current map that is not in the book gives 0, which is the flyleaf before FirstPaper.
        book.Init(papers, mapPages.GetValueOrDefault(current));
        // Called by hand, to place the tabs for the spread that the book opens at.
        OnFlipPageEnd();
        RedPointCenter.Instance.Set("reputation", 0);
        Tweens.Delay(PopSeconds, static () => HotelWorldGuideManager.Instance.CheckContinue(), Node);
    }

    private static void Click() => AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");

    /// <summary>
    /// Clones the template under the book, so each hotel has its own page and the template stays
    /// unfilled for the next.
    /// </summary>
    private GameObject AddPage(string template) => GameObject.Instantiate(GetItem($"{Book}/{template}"), book.Node);

    private void FlipToHotel(int mapId)
    {
        // A hotel without a page in the book is ignored.
        if (mapPages.TryGetValue(mapId, out var paper))
            book.FlipTo(paper);
    }

    private void OnFlipPageEnd()
    {
        // On paper 1 only the tab to the next page can show, on paper 2 the two on the left show
        // too, and on the last paper the next tab goes.
        Slide(previous, book.CurrentPaper > book.FirstPaper, shownAt: -509, hiddenAt: -425);
        Slide(next, book.CurrentPaper < book.LastPaper, shownAt: 524, hiddenAt: 459);
        Slide(toGroup, book.CurrentPaper > HomePage, shownAt: -509, hiddenAt: -425);
    }

    private static void Slide(GameObject tab, bool isWanted, float shownAt, float hiddenAt)
    {
        // A slide that is still running would pull the tab towards its old place, against the new
        // one.
        tab.KillTweens();
        if (isWanted)
            tab.Active = true;
        // A tab that leaves stays active until it has arrived, or its way out would not be seen.
        tab.MoveXTo(isWanted ? shownAt : hiddenAt, SlideSeconds).OnComplete(() => tab.Active = isWanted);
    }

    /// <summary>
    /// Opens one tip at a time: the close button that comes with it makes CanShowTip false until
    /// the tip is dismissed.
    /// </summary>
    private void ShowTip(GameObject tip)
    {
        if (!CanShowTip)
            return;
        tip.Active = true;
        CommonUtils.BubbleCloseButton(() =>
        {
            AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
            tip.Active = false;
        });
    }
}
