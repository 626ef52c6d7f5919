/*
 * Builds the lessons that HotelWorldGuideManager keeps in Guides and searches whenever a step is
 * asked for. Each entry joins a lesson's name, a condition, a value and the steps in playing
 * order; a Gate adds a test of the game's state. Gates and targets are lambdas, so they read
 * rooms, maps and windows when they are called, not when the list is built. WorldRehearsal uses
 * the constants to build a save that fits a lesson, so a change to one of them changes that stage
 * too.
 */
using Game.Rooms;
using Game.Rooms.Model;
using static Game.Hotel.BoosterItems;
using static Game.Hotel.HotelWorldCondition;
using static Game.Hotel.HotelWorldGuideStepEnum;
using static Game.Hotel.WorldSteps;
using Condition = Game.Hotel.HotelWorldCondition;

namespace Game.Hotel;

/// <summary>
/// All world lessons: with which value each begins, and its steps. A step's first number is its row in the sheet "tutorial".
/// </summary>
internal static partial class WorldLessonTable
{
    /// <summary>
    /// Also the zero point for counting places: WorldRehearsal subtracts it to learn how many to
    /// furnish, so LaterPlace gives 300107 - 300101 = 6.
    /// </summary>
    public const int FirstPlace = 300101;
    public const int LaterPlace = 300107;
    /// <summary>
    /// Compared with a place, not a level: WorldLessonsFeature hands ChangeBGGoToGame the place
    /// whose dialogue has just ended.
    /// </summary>
    public const int LastPlace = 300118;
    /// <summary>
    /// A facility's id, shared by the Upgrade1 step, its gate and the rehearsal that resets the
    /// facility's level.
    /// </summary>
    public const int ShellRooms = 101;
    public const int StarRooms = 102;

    /// <summary>
    /// Null while the player is in no room, so a gate that needs one has to test for it.
    /// </summary>
    private static Room? Room => RoomManager.Instance.CurrentInRoom;

    /// <summary>
    /// The order counts: while nothing is shown, the manager's Update lets the first blocked lesson
    /// of this list try again, and lessons plugged in by other features come after these. Each call
    /// makes new objects; the manager calls it once and keeps the result, because a lesson's
    /// progress must not be split between copies.
    /// </summary>
    public static BaseHotelWorldGuide[] All() =>
        [
            new(
                ReputationUnlock,
                Condition.None,
                11004,
                Talk(6301),
                ToJournal(6302),
                Show(6303, Journal, static it => it.GetStarRatingTrans()).Lit(0.75f, y: -10),
                Show(6304, Journal, static it => it.GetCommentTrans()).Lit(0.6f),
                Talk(6305)
            )
            {
                // Both parts must hold: the first map is the current one, and its reputation level
                // is exactly 1. At level 2 the gate is closed for good unless the level falls
                // again.
                Gate = static () =>
                    ClientMgr.Instance.CurMapId == ClientMgr.FirstMapId
                    && HotelReputationModel.Instance.GetCurLv(ClientMgr.FirstMapId) == 1,
            },
            new(AfterDecoGuide, ArrivedLevel, 11003, DirectStartGame(6002).Anywhere().Ring(0.1144f, -0.26f))
            {
                Gate = static () => Room is not null && !IsForSale(FirstPlace),
            },
            // Every player of the card game buys this place, but only players of the hotel game see the goals of its levels.
            new(ChangeBGGoToGame, UnlockDecoNode, LastPlace, ToGoals(6002).After(0.5f).LeadsAway())
            {
                Gate = static () => Room is not null && ClientMgr.Instance.CurLevelId > HotelConst.MinLevelId,
            },
            new(AfterCleanRoomGoToGame, ArrivedLevel, 11002, DirectStartGame(6002).Anywhere())
            {
                Gate = static () => Room is { Data.AlreadyClean: true },
            },
            new(
                Upgrade1,
                ArrivedLevel,
                11004,
                Talk(301),
                Talk(302),
                ToUpgrades(),
                Upgrade(304, ShellRooms).Waits(),
                Press(Silent, Delivery, static it => it.BtnContinue.Node).Lit(0.3f),
                Press(305, Upgrades, static it => it.CloseTrans).Lit(0.7f).Finger(0.2f, -0.3f),
                ToGoals(306).After(0.7f).LeadsAway()
            )
            {
                Gate = static () => Room is not null && !IsUpgraded(ShellRooms) && !IsForSale(LaterPlace),
            },
            new(DropFoodCondition, ArrivedLevel, 11011, Rule(1601, eFaildConditionType.Drop), Talk(1602), Play(1603)),
            new(
                MissGuestCondition,
                ArrivedLevel,
                11018,
                Rule(2001, eFaildConditionType.MissGuest),
                Talk(2002),
                Talk(2003),
                Play(2004)
            ),
            new(
                MissOrderCondition,
                ArrivedLevel,
                11028,
                Rule(2501, eFaildConditionType.MissOrder),
                Talk(2502),
                Talk(2503),
                Play(2504)
            ),
            new(
                Booster601,
                ArrivedLevel,
                11007,
                Gift(1201, FlyingShoes),
                Collect(1202, goesOn: true).Waits(),
                ToGoals(1203).Waits().WithBar(),
                Pick(1204, FlyingShoes, static it => it.RectBooster601),
                PlayWith(Silent, FlyingShoes)
            ),
            new(Booster602, ArrivedLevel, 11024, Gift(2401, Hourglass), Collect(2402)),
            new(Booster603, ArrivedLevel, 12006, Gift(3001, DoubleTips), Collect(3002)),
            new(Booster604, ArrivedLevel, 11010, Gift(2101, Sweets), Collect(2102)),
            new(Booster605, ArrivedLevel, 11020, Gift(1401, HelpingHand), Collect(1402)),
            new(
                UseBooster602,
                ArrivedLevel,
                11024,
                Pick(2403, Hourglass, static it => it.RectBooster602),
                PlayWith(2404, Hourglass)
            ),
            new(
                UseBooster603,
                ArrivedLevel,
                12006,
                Pick(3003, DoubleTips, static it => it.RectBooster603),
                PlayWith(3004, DoubleTips)
            ),
            new(DailyBonus, Condition.None, 11003, Show(6501, Week, static it => it.GetGuideTransform()).Lit(y: -40)),
            new(
                WorldUnlockGuide,
                Condition.None,
                0,
                Talk(101001),
                Talk(101002),
                Press(101003, static () => WorldMapController.Instance?.Map?.NextWorldController, static it => it.btn_Plane.Node)
            ),
            .. Unasked(),
        ];

    /// <summary>
    /// False also when there is no room or the room lacks the place, since null never equals
    /// Unlock. A gate that uses !IsForSale would therefore pass outside a room, which is why those
    /// gates test Room first.
    /// </summary>
    private static bool IsForSale(int place) => Room?.AllNodesDic.GetValueOrDefault(place)?.NodeStatus == RoomNode.Status.Unlock;

    /// <summary>
    /// Without an upgrade model the comparison is null == true, so the facility counts as not
    /// upgraded.
    /// </summary>
    private static bool IsUpgraded(int facility) => ClientMgr.Instance.UpgradeModel?.IsUpgrade(facility) == true;
}
