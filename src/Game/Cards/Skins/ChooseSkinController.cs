/*
 * Shows the skins of one side at a time, with a preview of what both sides wear. PrivateAwake must
 * come first, since it adopts the cell that RefreshUI copies and creates the tabs; OnOpenWindow
 * then draws the backs. Tabs, model updates, guide events and downloads all lead to RefreshUI,
 * which rebuilds the list from the model instead of patching single cells. It ends in Teach once
 * there is a choice, or else marks the lessons as over.
 */
using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Cards.Skins;

/// <summary>The wardrobe of the cards: a tap puts a skin on, or tells how it is earned.</summary>
[WindowPath(AssetPath)]
public sealed partial class ChooseSkinController : UIWindow
{
    public const string AssetPath = "Osk3UI/Setting/ChooseSkin";

    private const int Columns = 4;

    private const string Content = "Root/ChooseGroup/Viewport/Content";
    private const string TapSound = "Solitair_ChapterClick";

    /// <summary>
    /// In the order of the tabs, which count from 1: tab 1 is Sides[0], the fronts, and tab 2 is
    /// Sides[1], the backs.
    /// </summary>
    private static readonly CardSkinType[] Sides = [CardSkinType.Front, CardSkinType.Back];

    /// <summary>
    /// Ids whose download is under way. They are kept here and not in the cells, because a cell may
    /// show another skin after a change of side.
    /// </summary>
    private readonly HashSet<int> downloadingSkins = [];
    /// <summary>
    /// Only grows: the first cell comes with the window, the others are copies of it, and those not
    /// needed are hidden.
    /// </summary>
    private readonly List<SkinItem> itemList = [];
    /// <summary>
    /// Runs parallel to itemList: the skin at an index here is shown by the cell at the same index.
    /// GetLastAvailableItem relies on that.
    /// </summary>
    private List<CardSkin> shown = [];
    private TabRow tabs = null!;
    private CardSkinType currentType;

    public static ChooseSkinController? Opened => UIManager.Instance.GetOpenedWindowByPath<ChooseSkinController>(AssetPath);

    private static CardSkinModel Model => CardSkinModel.Instance;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private CardSkin? LastAvailable
    {
        get
        {
            // In the order of the table, which need not be that of the cells.
            var owned = QZ7CfgGameConfigManager.Instance.CardSkinList.FindAll(row =>
                row.SideType == (int)currentType && Model.OwnSkin(row.Id)
            );
            // With one owned skin there is nothing to change to. If she owns 1, 5 and 7 in table
            // order and wears 7, the result is 5; if she wears 5, it is 7.
            return owned.Count > 1 ? owned.FindLast(row => row.Id != Model.GetCurrentSkinIdByType(currentType)) : null;
        }
    }

    public GameObject GetButtonRoot() => GetItem("Root/ButtonObject");

    /// <summary>The cell of a skin that she owns and does not wear.</summary>
    public SkinItem? GetLastAvailableItem() => LastAvailable is { } row ? itemList.ElementAtOrDefault(shown.IndexOf(row)) : null;

    public void RefreshUI(CardSkinType type)
    {
        // Set before anything else, because Teach, at the end, looks for an available skin of this
        // side.
        currentType = type;
        shown = Model.SkinsOf(type);
        // One cell more than skins: it says that others will come.
        while (itemList.Count <= shown.Count)
            Adopt(GameObject.Instantiate(itemList[0].GameObject!, GetItem(Content)));
        // With five skins, cells 0 to 4 get rows, cell 5 gets null and announces more, and cells
        // from 6 on, left from a longer list, are hidden.
        foreach (var (i, cell) in itemList.Index())
        {
            cell.SetActive(i <= shown.Count);
            if (i <= shown.Count)
            {
                var row = shown.ElementAtOrDefault(i);
                cell.SetItem(row, row is not null && downloadingSkins.Contains(row.Id));
            }
        }
        // A few skins stand in a square instead of one row.
        GetItem<GridLayout>(Content).Columns = shown.Count < Columns ? Columns / 2 : Columns;
        tabs.Show(Array.IndexOf(Sides, type) + 1);
        // Both sides are previewed whichever tab is open. If a worn id has no row, its picture
        // stays as it was.
        if (Model.WornOn(CardSkinType.Front) is { } front)
            CardFaces.Dress(GetItem("Root/Preview/Face"), front.ResId);
        if (Model.WornOn(CardSkinType.Back) is { } back)
        {
            GetItem<Image>("Root/Preview/Left").Show(back.ResId);
            GetItem<Image>("Root/Preview/Right").Show(back.ResId);
        }
        if (Model.HasChoice)
        {
            Teach();
            return;
        }
        // The lesson is done when the player opens the wardrobe before there is anything to choose.
        Guides.SetState(CardSkinSwitch, QZ7GuideState.Over);
        Guides.SetState(CardSkinChoose, QZ7GuideState.Over);
        Guides.SetState(CardSkinEnd, QZ7GuideState.Over);
    }

    /// <summary>Opens the store over the wardrobe.</summary>
    public void OpenShop()
    {
        UIManager.Instance.OpenWindow(UINameConst.ShopUI, UIWindowType.PopupTip);
        AudioManager.Instance.PlaySound(TapSound);
    }

    protected override void PrivateAwake()
    {
        Adopt(GetItem(Content + "/SkinItem"));
        BindClick("Root/CloseButton", Leave, "sfx_button_s");
        tabs = new TabRow(
            tab =>
            {
                // The open tab does nothing when tapped, neither a redraw nor a sound.
                var side = Sides[tab - 1];
                if (side == currentType)
                    return;
                RefreshUI(side);
                AudioManager.Instance.PlaySound(TapSound);
            },
            [.. Sides.Select(side => GetItem($"Root/ButtonObject/{side}"))]
        );
    }

    protected override void AddEventListener()
    {
        // Sent when a skin is put on, added or has arrived; the side that is open stays open.
        AddEvent(EventEnum.OnCardSkinUpdate, _ => RefreshUI(currentType));
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            // For this lesson the cell is tapped on the player's behalf. Putting the skin on
            // queues an update, which redraws the window and so reaches Teach again; other lessons
            // redraw at once.
            if (lesson.guideType == GameGuideTypeEnum.CardSkinChoose)
                GetLastAvailableItem()?.Click();
            else
                RefreshUI(currentType);
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        QZ7Utils.EnableBlur(true);
        HomeBar.HideOtherUIForPopPanel();
        RefreshUI(CardSkinType.Back);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        QZ7Utils.EnableBlur(false);
        HomeBar.BackHome();
    }

    private void Leave()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    private void Teach()
    {
        // RefreshUI comes here often, so a lesson that is running must not be started over, nor
        // one begun in a closing window.
        if (IsClosing || Guides.CheckGuideIsRunning())
            return;
        // One lesson after the other, each when the one before it has been given.
        var isTaught = Guides.DoGuide(CardSkinSwitch, CardSkinEnter);
        // This lesson points at the cell of an owned skin that is not worn, so it is tried only
        // when the open side has one.
        if (!isTaught && LastAvailable is not null)
            isTaught = Guides.DoGuide(CardSkinChoose, CardSkinSwitch);
        if (!isTaught)
            Guides.DoGuide(CardSkinEnd, CardSkinChoose);
    }

    private void Adopt(GameObject cell) => itemList.Add(new SkinItem(cell, Download));

    private void Download(int skinId)
    {
        // A second tap during the download ends here. The id must be in the set before the
        // download starts, because the callback may run at once, and its removal would then come
        // too early and leave the cell loading for good.
        if (!downloadingSkins.Add(skinId))
            return;
        RefreshUI(currentType);
        Model.StartDownloadSkin(skinId, _ =>
        {
            // Removed after a failure too, so that the cloud returns and another tap can try
            // again. The window may be gone by now; only a living one is redrawn.
            downloadingSkins.Remove(skinId);
            if (this)
                RefreshUI(currentType);
        });
    }
}
