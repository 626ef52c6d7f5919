using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// A hotel on the screen, behind all windows. It lets the floor's rules run, shows their state and hands them taps.
/// </summary>
[WindowPath(Path)]
public sealed partial class HotelMapBaseController : UIWindow
{
    public const string Path = "HotelMaps/HotelMap";

    // After a long frame, people move no further than in this time.
    private const float LongestStep = 0.1f;

    private GameObject map = null!;
    private GameObject hotel = null!;
    private Group haze = null!;
    private Group mask = null!;
    private Vector2 canvas;
    private bool isCached;

    public HotelWorldMapConfig Config { get; private set; } = null!;

    public MapLayout Layout { get; private set; } = null!;

    public HotelFloor Floor { get; private set; } = null!;

    public FloorView View { get; private set; } = null!;

    /// <summary>Plays in the player's place, until the level is left.</summary>
    public HotelBot? Bot { get; set; }

    private bool IsPlaying => Floor.LevelCollection.IsStart;

    /// <summary>Makes the map's models, rules and views. Its tables must be the current ones.</summary>
    public void Init(HotelWorldMapConfig mapConfig, bool init_cache)
    {
        Config = mapConfig;
        Layout = MapLayout.Load(mapConfig);
        ClientMgr.Instance.CreateModels();
        Floor = ClientMgr.Instance.CreateFloor(Layout, ShowChanges);
        HotelGameGuideManager.Instance.InitGameGuideManager(Floor.LevelCollection);
        map.Size = Layout.Size;
        Layout.Scenery.ForEach(scenery => AddScenery(scenery));
        AddOldBackground();
        AddShade();
        View = new FloorView(Floor, hotel);
        ListenToFingers();
        SetToOutView();
        if (init_cache)
            ConstructCache();
    }

    /// <summary>Reads ahead what a level shows in its first busy moments, once.</summary>
    public void ConstructCache()
    {
        if (isCached)
            return;
        isCached = true;
        UIRoot.LoadPrefab("HotelUI/NeedsIndicator");
        UIRoot.LoadPrefab("HotelUI/CommonText");
        UIRoot.LoadPrefab("HotelUI/GuestFeeling");
        UIRoot.LoadPrefab("HotelEffects/vfx_Feedback_001");
        foreach (var look in Floor.Tables.GuestGroupConfigs.SelectMany(static group => group.AvatarGroup).Distinct())
        {
            var figure = SpineController.Make(hotel, look).Node;
            foreach (var bone in figure.GetBelow<Engine.Animation.Bone>())
            {
                if (bone.Sprite?.Name is not { } part)
                    continue;
                // A look has pictures for only some parts of the figure.
                var own = $"hotel-people/{look}{part[part.LastIndexOf('/')..]}";
                if (Resources.Has<Sprite>(own))
                    Sprites.Get(own)?.Preload();
            }
            figure.Destroy();
        }
    }

    /// <summary>
    /// Takes the back key until the level begins. Else it would ask whether to leave the game, and the level would begin behind that
    /// question.
    /// </summary>
    public override bool OnBackKey() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.HotelGame;

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        map = GetItem("Map");
        hotel = GetItem("Map/Hotel");
        haze = GetItem<Group>("VisibilityControl");
        mask = GetItem<Group>("Map/MaskControl");
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        AudioManager.Instance.StopAllSound();
        SimpleGameObjectPool.Instance.ClearAll();
    }

    protected override void Tick(float dt)
    {
        if (View is null)
            return;
        if (canvas != Screen.Canvas)
            Frame(shareInside);
        canvas = Screen.Canvas;
        dt = Math.Min(dt, LongestStep);
        HotelGameGuideManager.Instance.Tick();
        if (IsPlaying && !Floor.IsPause)
            Bot?.Tick(dt);
        Floor.Tick(dt);
        View.Update(dt);
    }
}
