using Engine;
using Game.Cards.Rules;
using Game.Common;
using Game.UI;
using Game.Wallet;

namespace Game.Homecoming;

/// <summary>
/// The home bar as features know it: the way into the next level, and their buttons about it. What it shows of the player's room
/// and level is added by the home screen, which stands above them all.
/// </summary>
public abstract partial class HomeBar : UIWindow
{
    protected const string Path = UINameConst.UIMainGroup;
    protected const string PlayButton = "Root/Bottom/MsgUI/BtnNextGo/BtnNextGoToLevel";
    protected const string RoomButton = "Root/SceneButton";

    private const string LevelEntry = "CardPassMapUI/TipPrefabs/PassEnterTip";

    /// <summary>The windows that always lie over the room. With another one open, home is not at rest.</summary>
    public static readonly string[] OverTheRoom =
    [
        UINameConst.UIMainGroup,
        UINameConst.UIDecorationMain,
        UINameConst.UICurrencyGroup,
    ];

    /// <summary>The home bar while it is open.</summary>
    public static HomeBar? Instance => UIManager.Instance.GetOpenedWindowByPath(Path) as HomeBar;

    /// <summary>True while nothing lies over the home screen.</summary>
    public static bool IsAlone => UIManager.Instance.OnlyThisUIOpen(OverTheRoom);

    /// <summary>Shows or hides the button to the club's guests. The club sets it.</summary>
    public static Action<bool> ShowClubButton { get; set; } = static _ => { };

    /// <summary>The button into the next level: where a lesson points to, and where items fly that help there.</summary>
    public GameObject GoTinyGame => GetItem(PlayButton);

    public GameObject GetNextLevelGroup => GoTinyGame.Parent!;

    public GameObject GetRoomListBtn => GetItem(RoomButton);

    /// <summary>The settings button: behind it are card backs and portraits.</summary>
    public GameObject IntegrationBtn => GetItem("Root/IntegrationButton");

    /// <summary>Where stars land, and goods that have no counter. It stays while the bar is away.</summary>
    public GameObject GetFlyEndPoint => GetItem("Root/GoldFlyPoint");

    /// <summary>True while what she has won flies to its counters.</summary>
    public bool IsCelebrating { get; protected set; }

    public static HomeBar? Show() => UIManager.Instance.OpenWindow(Path, UIWindowType.Fixed) as HomeBar;

    public static void Close() => UIManager.Instance.CloseWindow(Path);

    /// <summary>Opens the entry of the player's next level.</summary>
    public static void GotoCardPassBattle() => GotoCardPassBattle(CardPassModle.LevelsWon);

    /// <summary>To the entry of a level of the main road.</summary>
    public static void GotoCardPassBattle(int index) =>
        UIManager.Instance.OpenWindow(LevelEntry, UIWindowType.Normal, index, MapType.MapNormal);

    /// <summary>Opens the settings.</summary>
    public static void ClickOnIntegrationButton()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        UIManager.Instance.OpenWindow(UINameConst.Settings, UIWindowType.Normal);
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClick", extras: ("btn_name", "setting_btn"));
    }

    /// <summary>Shows the room that the player is in.</summary>
    public abstract void UpdateRoom();

    /// <summary>Shows what may have changed while the bar was away.</summary>
    protected abstract void Refresh();

    protected override void PrivateAwake()
    {
        InitButtons();
        InitOriginUIPos();
    }

    protected override void AddEventListener()
    {
        ListenForScreen();
        ListenToButtons();
    }
}
