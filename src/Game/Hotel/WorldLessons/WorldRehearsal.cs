/*
 * Prepares the player's save for one lesson and then starts it, all from a routine that runs on
 * the lesson manager. Begin checks the place, Give switches the other lessons off, SetStage
 * changes the save and opens a window, and after a fixed wait the lesson is asked for directly.
 * The changes to rooms, coins, stars and levels stay in the save, except in OpenGoals, which puts
 * the player's level back. The values that a stage sets have to agree with the gates in
 * WorldLessonTable.
 */
using System.Collections;
using Engine;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms;
using Game.UI;
using static Game.Hotel.HotelWorldGuideStepEnum;
using static Game.Hotel.WorldLessonTable;
using Step = Game.Hotel.HotelWorldGuideStepEnum;

namespace Game.Hotel;

/// <summary>
/// For the developer menu: makes the save fit a world lesson, opens the window in which it begins, and gives it.
/// </summary>
public static class WorldRehearsal
{
    private const int Lobby = 1;
    private const int Stars = 2;
    /// <summary>
    /// These waits are fixed and nothing checks that the window is ready, so a slower opening needs
    /// a longer time here.
    /// </summary>
    private const float OpenSeconds = 1;
    private const float BoxOpenSeconds = 2;
    private const float TripSeconds = 3;

    private static HotelWorldGuideManager Lessons => HotelWorldGuideManager.Instance;

    private static ClientMgr Hub => ClientMgr.Instance;

    public static void Begin(Step step)
    {
        if (!SceneFsm.mInstance.IsAtHome)
            throw new FormatException("Go home first.");
        // The lesson must exist: the menu command has already checked the name with Named.
        Lessons.StartRoutine(Give(Lessons.GuideOf(step)!));
    }

    private static IEnumerator Give(BaseHotelWorldGuide guide)
    {
        // Keeps other lessons from starting meanwhile.
        Lessons.SwitchOff();
        Lessons.ClearStep(guide.GuideStep);
        // SetStage runs first, as the argument, and the wait begins only when the stage has been
        // built.
        yield return Wait.Seconds(SetStage(guide));
        QZ7GameGuideManager.Instance.BeginVisit();
        Lessons.OpenGuide = true;
        Lessons.DebugDoGuide(guide.GuideStep);
        // DebugDoGuide works at once, unlike CheckGuide, so a missing mark here means that the
        // lesson did not begin.
        if (!Lessons.HasMark(guide.GuideStep))
            CommonTipsCtrl.Instance.OpenTips($"This save does not fit the lesson {guide.GuideStep}.");
    }

    // Builds the scene, and returns the seconds until it is ready.
    private static float SetStage(BaseHotelWorldGuide guide)
    {
        // A lesson that brings its own stage never reaches the switch below.
        if (guide.Stage is { } stage)
        {
            stage();
            return BoxOpenSeconds;
        }
        switch (guide.GuideStep)
        {
            case CleanRoom:
                ResetLobby(null);
                break;
            case DecoGuide:
                ResetLobby(FirstPlace);
                break;
            case DecoGuide2:
                ResetLobby(LaterPlace);
                break;
            case Upgrade1 or Upgrade2:
                MakeUpgradeable(guide.GuideStep == Upgrade1 ? ShellRooms : StarRooms);
                break;
            case ReputationUnlock:
                HotelReputationModel.Instance.StorageHotel.IsReputationUnlock = true;
                // Meets the level part of the lesson's gate; the gate's first map is not set here.
                HotelReputationModel.Instance.GetHotelReputation(ClientMgr.FirstMapId).Level = 1;
                HomeBar.Instance?.UpdateButtons();
                break;
            case ChangeBGGoToGame:
                // The gate wants a level above MinLevelId. Max lifts a player who is below that
                // and leaves one who is further on alone.
                Hub.GoToLevel(Math.Max(Hub.CurLevelId, HotelConst.MinLevelId + 1));
                break;
            case DropFoodCondition or MissGuestCondition or MissOrderCondition or UseBooster602 or UseBooster603:
                OpenGoals(guide.Value);
                break;
            // These lessons follow each other as their boosters' items do.
            case >= Booster601 and <= Booster605:
                // Booster603 is two after Booster601, so it gives the item FlyingShoes + 2.
                GiftBagOpenController.Show(
                    new Dictionary<int, int> { [BoosterItems.FlyingShoes + (guide.GuideStep - Booster601)] = 1 },
                    ClaimRewardWindow.BlueType
                );
                return BoxOpenSeconds;
            case DailyBonus:
                DailyBonusModel.Instance.PopUI();
                break;
            case WorldUnlockGuide:
                WorldTrips.Go(Hub.CurMapId);
                HotelMapModel.Instance.MarkShowWorldUnlock = true;
                return TripSeconds;
            default:
                return 0;
        }
        return OpenSeconds;
    }

    // The player has the facility's first level, and the coins for the next.
    private static void MakeUpgradeable(int facility)
    {
        var price = Hub.EnterPlayedMap().Goods.Row(facility, 0)!.Coins;
        var saved = HotelMapModel.Instance.GetStorageByMapID(Hub.CurMapId)?.Upgrades.Find(item => item.Id == facility);
        saved?.Level = 0;
        saved?.Lasttime = 0;
        // Only tops up: with a price of 200, 50 coins become 200 and 500 stay 500.
        HotelCoinModel.Instance.SetCoin(Math.Max(HotelCoinModel.Instance.CoinNumber(), price));
    }

    // The window shows the lesson's level, but the player's own stays saved.
    private static void OpenGoals(int levelId)
    {
        Hub.EnterPlayedMap();
        var own = Hub.CurLevelId;
        // A lesson from another map leaves the level alone, and the window then opens with the
        // player's own.
        if (HotelUtils.GetMapIdByLevelId(levelId) == Hub.CurMapId)
            Hub.GoToLevel(levelId);
        LevelObjWindow.TryOpen(UIWindowType.PopupTip);
        Hub.GoToLevel(own);
    }

    // Dirty, or furnished up to the place that is then for sale.
    private static void ResetLobby(int? place)
    {
        // The room is left before its save is reset, and entered again below to show the new
        // state.
        RoomManager.Instance.ExitRoom();
        var room = RoomsPast.Reset(Lobby);
        // FirstPlace gives 0 and LaterPlace gives 6.
        if (place is not null)
            RoomsPast.Furnish(room, place.Value - FirstPlace);
        // Added to what the player has, so each rehearsal leaves two more.
        UserData.Instance.AddRes(ResourceId.Star, Stars);
        RoomManager.Instance.EnterNormalRoomFromHomeState(Lobby, showCutScene: false);
    }
}
