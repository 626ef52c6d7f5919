using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// The window of the world map, with its buttons. Arguments: the world's id, the map to choose, and whether a plane lands first.
/// </summary>
[WindowPath(UINameConst.WorldMap)]
public sealed partial class WorldMapController : UIWindow
{
    public const string AssetPath = "UI/Osk3Maps/World{0}/WorldMap{0}";

    private const float FadeSeconds = 0.3f;

    private Image clickMask = null!;
    private Group bar = null!;
    private GameObject play = null!;
    private int levelId;
    private int worldId;

    /// <summary>The tree of a world's map.</summary>
    public static string PathOf(int world) => AssetPath.Replace("{0}", $"{world}", StringComparison.Ordinal);

    public static WorldMapController? Instance =>
        UIManager.Instance.GetOpenedWindowByPath<WorldMapController>(UINameConst.WorldMap);

    public WorldMapChapter? Map { get; private set; }

    public void PauseInteractive() => clickMask.Touch = true;

    public void ResumeInteractive() => clickMask.Touch = false;

    /// <summary>Shows buttons and counters, or hides them during an animation, when taps are blocked.</summary>
    public void ShowBar(bool isShown, bool atOnce = false)
    {
        bar.Interactable = isShown;
        if (isShown)
            ResumeInteractive();
        else
            PauseInteractive();
        bar.Node.KillTweens();
        if (atOnce)
            bar.Alpha = isShown ? 1 : 0;
        else
            bar.Node.FadeTo(isShown ? 1 : 0, FadeSeconds);
        CurrencyUtils.Show(isShown ? TopCurrencyType.Energy | TopCurrencyType.Diamond : TopCurrencyType.None, !atOnce);
    }

    /// <summary>Offers the next level of a hotel; null for none.</summary>
    public void Offer(int? mapId)
    {
        play.Active = mapId is not null;
        if (mapId is null)
            return;
        levelId = HotelMapModel.Instance.GetLatestLevelByMap(mapId.Value);
        GetItem<Label>("Label", play).Text = LocalizationManager.Say(
            "UI_mainUI_level_x",
            HotelUtils.GetLevelCntByLevelId(levelId)
        );
    }

    public override bool OnBackKey()
    {
        if (clickMask.Touch)
            Map?.EndShow();
        else
            GetItem<Button>("Bar/HomeButton").Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        clickMask = GetItem<Image>("Mask");
        bar = GetItem<Group>("Bar");
        BindClick("Bar/HomeButton", () => Leave(WorldTrips.GoHome));
        BindClick("Bar/JournalButton", JournalController.Open);
        var wardrobe = BindClick("Bar/WardrobeButton", static () => UIManager.Instance.OpenWindow(HotelFashionController.Path));
        wardrobe.Node.Active = HotelUnlockModel.Instance.IsFashionUnlock() && HotelFashionModel.Instance.OwnsAny;
        play = BindClick("Bar/PlayButton", () => Leave(() => HotelWindows.Play(levelId))).Node;
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CHANGE_GOLD, _ => ShowCoins());
        // The map's own scene closes it. The developer menu opens it over any scene: then it leaves when home or a hotel appears.
        AddEvent<UIWindow>(EventEnum.OnOpenWindow, opened =>
        {
            var isInItsScene = SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter;
            if (isInItsScene || opened is not (HomeBar or HotelMapBaseController))
                return;
            UIManager.Instance.CloseWindow(UINameConst.UIRoomSelect);
            CloseWindowWithinUIMgr();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var hub = ClientMgr.Instance;
        var root = GetItem("Root");
        worldId = Optional(objs, 0, or: hub.CurWorldId);
        root.DestroyChildren();
        Offer(null);
        GetItem<Image>("Bar/Coins/Root/Icon").Sprite = HotelUtils.GetWorldCoinSprite(worldId);
        ShowCoins();
        ShowBar(true, atOnce: true);
        Map = WorldMapChapter.Create(PathOf(worldId), root);
        Map?.OnOpenWindow(worldId, Optional(objs, 1, or: hub.CurMapId), Optional<bool>(objs, 2));
    }

    // Each world has its own coins, and the map may show another world than the current one.
    private void ShowCoins() =>
        UITweenNumber.Create(
            GetItem<Label>("Bar/Coins/Root/CountText"),
            HotelCoinModel.Instance.CoinNumberByWorldId(worldId),
            duration: 0
        );

    private void Leave(Action way)
    {
        if (clickMask.Touch)
            return;
        PauseInteractive();
        RoomSelectController.Instance?.PlayOutAnima();
        way();
    }
}
