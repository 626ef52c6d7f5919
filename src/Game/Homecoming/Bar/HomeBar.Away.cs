using Game.Frame;
using Game.UI;

namespace Game.Homecoming;

// When the bar is away and when it comes back.
public abstract partial class HomeBar
{
    // While one of these is open, the bar stays away, also when a window over it has closed.
    private static readonly string[] PanelsHideUIMainGroup =
    [
        UINameConst.PiggyBankMainUI,
        UINameConst.FBMailBox,
        UINameConst.PostCardMainUI,
        UINameConst.RoomListPanelUI,
        UINameConst.DialogueUI,
        // These only partners bring.
        UINameConst.UILevelProperty,
        UINameConst.UIContactUs,
        UINameConst.UIDailyTask,
        UINameConst.UIGallerySpin,
        UINameConst.UICookingPause,
        UINameConst.UIPublicReward,
        UINameConst.Notice4,
    ];

    // The bar was called back while one of those was open, and comes when it closes.
    private bool waitsForPanel;

    // Home has begun without the bar, and nothing has opened yet.
    private bool beginsAway;

    /// <summary>True while the bar has left the screen for something larger.</summary>
    public bool IsOut { get; private set; }

    /// <summary>True while the room needs the screen. It calls the bar back when that is over, as a reward does.</summary>
    protected abstract bool IsRoomBusy { get; }

    private static bool IsScreenNeeded => Whereabouts.Instance.ShouldShowLevelReward || Instance is { IsRoomBusy: true };

    /// <summary>Clears the screen for something larger, which calls <see cref="BackHome"/> as it ends.</summary>
    public static void HideOtherUIForPopPanel(bool withoutCurrenty = false)
    {
        if (Instance is not { } bar)
            return;
        if (!withoutCurrenty)
            CurrencyUtils.Show(TopCurrencyType.None);
        bar.PlayMainUIAnimation(AnimateType.hide);
    }

    /// <summary>
    /// Hides the bar from the first frame on: for a home that begins with a reward or a scene. It comes after that, or after whatever
    /// opens in its place.
    /// </summary>
    public void SetAllUIToOut()
    {
        CurrencyUtils.Show(TopCurrencyType.None, playAnimation: false);
        PlayMainUIAnimation(AnimateType.hide, atOnce: true);
        beginsAway = true;
    }

    /// <summary>Calls the bar back. It comes unless something else needs the screen. Does nothing away from home.</summary>
    public static void BackHome()
    {
        if (Instance is not { } bar || IsScreenNeeded)
            return;
        if (Array.Exists(PanelsHideUIMainGroup, UIManager.Instance.IsWindowOpen))
            bar.waitsForPanel = bar.IsOut;
        else
            bar.ComeBack();
    }

    private void ComeBack()
    {
        Refresh();
        if (IsOut)
            PlayMainUIAnimation(AnimateType.show);
    }

    // Some say by an event that they need the screen, or no longer do.
    private void ListenForScreen()
    {
        AddEvent(
            [EventEnum.OnLevelRewardShow, EventEnum.OnDialogueEnter, EventEnum.OnStartRoomCapture, EventEnum.OnPanelTakesScreen],
            static () => HideOtherUIForPopPanel()
        );
        AddEvent(
            [
                EventEnum.OnDialogueExit,
                EventEnum.OnOverRoomCapture,
                EventEnum.OnPanelLeavesScreen,
                EventEnum.OnDecorBackToMainUIState,
                EventEnum.OnCloseShopController,
            ],
            BackHome
        );
        AddEvent(EventEnum.OnCloseWindow, _ =>
        {
            var hasBegun = beginsAway && !Whereabouts.Instance.IsComingHome;
            if (waitsForPanel || hasBegun)
                BackHome();
        });
    }
}
