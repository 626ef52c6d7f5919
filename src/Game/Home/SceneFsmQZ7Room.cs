using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.Platform;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Skins;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.UI;

namespace Game.Home;

/// <summary>
/// The home screen: the room that the player is restoring. Its arguments after a level: the scene itself, the level's id, whether
/// it was won, and the index of a level to enter next, -1 for none.
/// </summary>
public class SceneFsmQZ7Room : FsmState<SceneFsm>, IResPreload
{
    private const float AwayAfter = 12;

    // Seconds until the title has almost left the screen.
    private const float TitleSeconds = 0.4f;

    // The curtain stays closed for so long while the room settles behind it.
    private const float SettlesFor = 0.5f;

    private readonly RestingPace pace = new();
    private Routine? arriving;
    private HomeLessons? lessons;
    private int nextLevel;
    private bool isTidy;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>The level that the player left last.</summary>
    public int lastPassDataId { get; private set; }

    public void Preload()
    {
        foreach (var path in HomeBar.OverTheRoom)
            UIRoot.LoadPrefab(path);
        RoomManager.Instance.CurrentStorageRoom?.PreloadRoomCfg();
    }

    public override void Enter(object[] args)
    {
        if (args.Length > 1)
            lastPassDataId = int.TryParse($"{args[1]}", out var passId) ? passId : 0;
        Whereabouts.Instance.IsStartPlay = false;
        Whereabouts.Instance.IsInTheGame = false;
        Whereabouts.Instance.IsComingHome = true;
        UIRoot.Instance.InitCanvasesOrder();
        Guides.BeginVisit();
        nextLevel = args is [_, _, _, int index] ? index : -1;
        EnterRoom(RoomManager.Instance.NextRoomId);
    }

    public override void Update(float dt)
    {
        lessons?.Update(dt);
        pace.Update(dt, UIManager.Instance.IsBusy);
        // An open window leaves pictures in memory, so memory is tidied after it.
        if (UIManager.Instance.IsBusy)
            isTidy = false;
        if (pace.Rested > AwayAfter)
            NativeMemory.TidyThoroughly();
        if (!pace.IsResting || isTidy)
            return;
        isTidy = true;
        NativeMemory.Tidy();
    }

    public override void Exit()
    {
        // A step's window may have led away. The others wait for the next visit, and do not open in another scene.
        WorldCheckModel.Instance.Abandon();
        Whereabouts.Instance.IsComingHome = false;
        pace.End();
        isTidy = false;
        arriving?.Stop();
        lessons = null;
        StateInHome.Instance.Exit();
    }

    private void EnterRoom(int roomId)
    {
        var isUnderTitle = UiLoadingController.Instance is not null;
        RoomManager.Instance.EnterRoom(roomId, () => arriving = mTarget.StartRoutine(Arrive()), RoomResNotDownReady);
        if (RoomManager.Instance.CurrentInRoom is { } room)
        {
            var bar = UIMainGroupController.Show();
            // A room that is entered from another one begins with a scene, and the bar comes after that.
            var beginsWithScene = mTarget.GetPreSceneType() == SceneType.Home && !room.Data.HasOfferedFirstScene;
            if (Whereabouts.Instance.ShouldShowLevelReward || beginsWithScene)
                bar?.SetAllUIToOut();
            if (isUnderTitle)
                mTarget.StartRoutine(LetTitleLeave());
            return;
        }
        // The message about the failed room is shown in front of the hotel by the sea.
        SeaView.Show();
        Reveal();
    }

    /// <summary>Fades buttons, counters and bubbles in once the title has gone.</summary>
    private static IEnumerator LetTitleLeave()
    {
        // The windows open one after another while the title is still there.
        while (UiLoadingController.Instance)
        {
            HideOpen();
            yield return null;
        }
        foreach (var window in HideOpen())
            window.FadeTo(1, 0.25f).SetDelay(TitleSeconds);

        static List<GameObject> HideOpen()
        {
            var open = HomeBar
                .OverTheRoom.Select(static path => UIManager.Instance.GetOpenedWindowByPath(path)?.Node)
                .OfType<GameObject>()
                .ToList();
            open.ForEach(static window => window.GetOrAdd<Group>().Alpha = 0);
            return open;
        }
    }

    private void RoomResNotDownReady(int roomId)
    {
        var other = RoomManager.Instance.LastGoodRoom(instead: roomId);
        if (other > 0)
            EnterRoom(other);
        else
            SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Login);
    }

    private static void Reveal()
    {
        UiLoadingController.Hide();
        CommonCutSceneCtrl.Instance.CloseCutScene(SettlesFor);
        CommonCutSceneCtrl.Instance.CloseShipCutScene();
    }

    private IEnumerator Arrive()
    {
        SeaView.Hide();
        Reveal();
        if (nextLevel >= 0)
            yield return EnterNext();
        yield return Wait.Seconds(SettlesFor);
        // The ship takes longer than the waves.
        while (Curtain.HidesScene)
            yield return null;
        Whereabouts.Instance.IsFirstInRoom = false;
        lessons = new HomeLessons(lastPassDataId, DueLessons);
        RoomResDownloadUtil.I.PreloadNextRoomRes();
        CardSkinModel.Instance.StartDownloadAllSkins();
        Whereabouts.Instance.IsComingHome = false;
        WorldCheckModel.Instance.RestartCheck();
    }

    private static IEnumerable<QZ7GameGuideType> DueLessons(bool aboutStore)
    {
        foreach (var guide in DecoratingLessons.Due())
            yield return guide;
        if (HavrestMgr.Instance.IsOpen && HavrestMgr.Instance.GetHarvestCD() <= 0)
            yield return QZ7GameGuideType.HavrestBtn;
        if (aboutStore)
            yield return QZ7GameGuideType.GuideShop;
        if (CardSkinModel.Instance.HasChoice)
            yield return QZ7GameGuideType.CardSkinSetting;
        else if (CardSkinModel.Instance.ShouldShow())
            yield return QZ7GameGuideType.CardSkinSetting2;
    }

    /// <summary>
    /// Opens the next level's entry when the winnings have landed, because it covers their counters. A tap opens it sooner.
    /// </summary>
    private IEnumerator EnterNext()
    {
        var presses = Pointer.Presses;
        bool isCounting;
        do
        {
            yield return null;
            var hasTapped = Pointer.Presses != presses;
            isCounting = !hasTapped && UIMainGroupController.Instance is { IsCelebrating: true };
        } while (isCounting || Pointer.IsDown);
        // The tap may have opened another window.
        if (!UIManager.Instance.IsBusy)
            UIMainGroupController.GotoCardPassBattle(nextLevel);
    }
}
