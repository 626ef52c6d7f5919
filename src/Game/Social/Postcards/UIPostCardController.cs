/*
 * Shows the album window and lets the player enter, download or share the room of a card.
 * PrivateAwake makes the tabs and opens the card that DefaultShowIndex gives; a tap on a tab
 * stores its index and goes through OnClickRoomPageButton to LoadRoomPage. That method fills the
 * page from PostCardModel, and the state of the room's resources decides what the play button
 * does. Sharing and the end of a download lead to LoadRoomPage again. The field shown holds the
 * card on the page, and download callbacks compare it with their own card before they touch
 * anything.
 */
using Engine;
using Engine.Animation;
using Engine.Data;
using Engine.Drawing;
using Engine.UI;
using Game.Config.Hotel;
using Game.Rooms;
using Game.UI;

namespace Game.Social;

/// <summary>The album: a tab for each post card, and the page of the chosen one.</summary>
[WindowPath(PostCardModel.MainUIPath)]
public sealed class UIPostCardController : UIWindow
{
    private const string Main = "Root/MainGroup/";
    private const string Middle = Main + "MIddleGroup/";
    private const string Play = Middle + "Bottom/PlayButton";
    private const string Bar = Middle + "Bottom/DecorationExp/ExpBar";
    private const string Atlas = "PostcardAtlas/";
    private const string ClickSound = "sfx_ui_Common_ClickButton";

    /// <summary>
    /// The order must follow NotStarted 0, InProgress 1 and Over 2, because LoadRoomPage compares
    /// the place in this list with the state: state 1 lights only InProgress.
    /// </summary>
    private static readonly string[] States = ["NotStarted", "InProgress", "TheEnd"];
    /// <summary>
    /// ShowPlayButton never picks Lock; it stands here so that the loop turns that face off too.
    /// </summary>
    private static readonly string[] Faces = ["Play", "UnDownload", "Download", "Lock"];

    private readonly Dictionary<PostcardConfig, GameObject> tabs = [];
    /// <summary>
    /// Null until the first page and again after closing, so that a download that ends later
    /// changes nothing in the window.
    /// </summary>
    private PostcardConfig? shown;

    private static PostCardModel Model => PostCardModel.I;

    public static UIPostCardController? Show() => UIManager.Instance.OpenWindow<UIPostCardController>(UIWindowType.PopupTip);

    public override bool OnBackKey()
    {
        // The back key does the same as a tap on the return button, and does nothing while the
        // window is already closing.
        if (!IsClosing)
            GetItem<Button>("Root/BtnReturn").Tap();
        return true;
    }

    public void OnClickRoomPageButton(PostcardConfig cfg)
    {
        foreach (var (card, tab) in tabs)
        {
            GetItem("Select", tab).Active = card == cfg;
            tab.MoveTo(new Vector2(card == cfg ? 15 : 0, 0), 0.2f);
        }
        LoadRoomPage(cfg);
    }

    public void LoadRoomPage(PostcardConfig cfg)
    {
        shown = cfg;
        GetItem<Label>(Middle + "Title/Title").Key = cfg.RoomName;
        GetItem<Image>(Middle + "Title/TitleBG").Show(Atlas + cfg.TitleImage);
        GetItem<Label>(Main + "Content").Key = cfg.ActivityDesc;
        GetItem<Image>(Main + "Image").Show(PostCardModel.RoomMainPath + cfg.RoomImage);
        var state = Model.GetRoomState(cfg, out var dates);
        foreach (var (i, name) in States.Index())
            GetItem(Middle + "ScheduleStatus/" + name).Active = i == state;
        GetItem<Label>(Bar + "/Describe").Text = dates;
        Model.GetRoomDecorationData(cfg.RoomId, out var current, out var max);
        GetItem<Slider>(Bar).Max = max;
        GetItem<Slider>(Bar).Value = current;
        GetItem<Label>(Bar + "/ProgressText").Text = $"{current}/{max}";
        // Clears the effect of the card before, which would otherwise stay beside the new one. A
        // card whose effect does not load shows none.
        GetItem(Main + "EffectGroup").DestroyChildren();
        if (Resources.Load<GameObject>("UI/Osk3UI/Postcards/" + cfg.RoomParticles) is { } effect)
            GameObject.Instantiate(effect, GetItem(Main + "EffectGroup"));

        var isReady = RoomResDownloadUtil.I.IsRoomResReady(cfg.RoomId);
        ShowPlayButton(cfg, isReady);
        BindClick(Middle + "ShareButton", () => OnClickShare(cfg), ClickSound).Node.Active = isReady;
        if (isReady)
            ShowReward(GetItem(Middle + "Bubble"), cfg.RoomId);
        else
            GetItem(Middle + "Bubble").Active = false;
    }

    /// <summary>Shows on a bubble what the first share of that room pays, or hides it.</summary>
    internal static void ShowReward(GameObject bubble, int roomId)
    {
        // Hidden once the room is shared, when the room is not there, or when the card's reward is
        // not a pair of item and count.
        bubble.Active = Model.HasShareReward(roomId);
        if (bubble.Active && Model.GetConfigByRoomId(roomId)?.ShareReward is [var item, var count])
            CommonUtils.ShowReward(bubble, "Icon", "Label", item, count);
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/BtnReturn", () => Close(), "sfx_ui_Common_Cancel");
        var template = Resources.Load<GameObject>(PostCardModel.PageButtonPath)!;
        foreach (var (i, card) in PostCardModel.Cards.Index())
        {
            var tab = GameObject.Instantiate(template, GetItem("Root/LeftGroup/ScrollView/Viewport/Content"));
            GetItem<Label>("Root/Mask/Text", tab).Key = card.RoomName;
            GetItem<Image>("Root/Image", tab).Sprite = Sprites.Get(Atlas + card.TabImage);
            tabs[card] = BindClick(
                "Root",
                () =>
                {
                    Preferences.SetInt(PostCardModel.IndexKey, i);
                    OnClickRoomPageButton(card);
                },
                parent: tab
            ).Node;
        }
        // A stored index may lie past the end of the table; then no page is opened.
        if (PostCardModel.Cards.ElementAtOrDefault(Model.DefaultShowIndex()) is { } first)
            OnClickRoomPageButton(first);
    }

    protected override void OnCloseWindow(bool destroy) => shown = null;

    private void ShowPlayButton(PostcardConfig cfg, bool isReady)
    {
        // The question also lets this page follow a download that runs.
        var isComing =
            !isReady
            && RoomResDownloadUtil.I.IsRoomDownloading(
                cfg.RoomId,
                share => OnDownloading(cfg, share),
                isThere => OnDownloaded(cfg, isThere)
            );
        var shownFace =
            isReady ? "Play"
            : isComing ? "Download"
            : "UnDownload";
        foreach (var face in Faces)
            GetItem($"{Play}/{face}").Active = face == shownFace;
        // The handler keeps the answers from this drawing, so a change of state needs LoadRoomPage
        // to bind it anew. A tap during a download does nothing.
        BindClick(
            Play,
            () =>
            {
                if (isReady)
                    OnClickEnter(cfg);
                else if (!isComing)
                    Download(cfg);
            },
            isComing ? "" : ClickSound
        );
    }

    private void OnClickEnter(PostcardConfig cfg)
    {
        CloseWindowWithinUIMgr();
        PostCardRoomModel.I.Init(cfg.RoomId);
        PostCardRoomModel.I.EntryPostCardRoom();
    }

    /// <summary>
    /// ShareRoom calls back before it returns. GetShareReward marks the room as shared before the
    /// page is drawn again, so the bubble is gone by then.
    /// </summary>
    private void OnClickShare(PostcardConfig cfg) => Model.ShareRoom(cfg, (_, roomId) =>
        {
            Model.GetShareReward(roomId, GetItem(Middle + "ShareButton").CanvasPosition);
            LoadRoomPage(cfg);
        });

    private void Download(PostcardConfig cfg)
    {
        RoomResDownloadUtil.I.StartDownload(
            cfg.RoomId,
            share => OnDownloading(cfg, share),
            isThere => OnDownloaded(cfg, isThere)
        );
        OnDownloading(cfg, 0);
        // Drawn after the start, so that IsRoomDownloading can answer yes and the button turns to
        // its progress face.
        LoadRoomPage(cfg);
    }

    // A download may continue while another page is shown.
    private void OnDownloading(PostcardConfig cfg, float share)
    {
        if (shown != cfg)
            return;
        GetItem<Slider>(Play + "/Download/Progress").Value = share;
        // The cast cuts off the fraction: 0.999 shows 99%, and 100% comes only with a share of 1.
        GetItem<Label>(Play + "/Download/Progress/ProgressText").Text = $"{(int)(share * 100)}%";
    }

    private void OnDownloaded(PostcardConfig cfg, bool isThere)
    {
        if (shown != cfg)
            return;
        if (!isThere)
            CommonUtils.Tell("UI_notice_connect_error");
        // Drawn after a failure too, so that the button chooses its face anew.
        LoadRoomPage(cfg);
    }
}
