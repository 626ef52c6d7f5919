using static Game.Hotel.GuestServiceState;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// The table of states. In a state without a row the guest only waits for a walk or a delayed call to end.
public sealed partial class Guest
{
    private sealed class StateRules
    {
        /// <summary>Each frame.</summary>
        public Action<Guest, float>? Tick;

        /// <summary>
        /// Called when the work that the guest waits for is done. One that walks to the desk is not served there yet: with its arrival
        /// its wait begins.
        /// </summary>
        public Action<Guest>? Serve;

        /// <summary>The states that follow a wait, and the prices in green, yellow and red.</summary>
        public State Served;
        public State Missed;
        public Func<Guest, IReadOnlyList<int>?>? Prices;

        /// <summary>The work's name in the statistics; null for work that is not counted.</summary>
        public Func<Guest, string?>? Work;

        /// <summary>Called when the patience runs out, and when the guest has finished sulking.</summary>
        public Action<Guest>? GiveUp;
        public Action<Guest>? GoOn;

        /// <summary>The event of a missed order also says where the guest is, and what it wanted.</summary>
        public bool TellsWish;

        /// <summary>
        /// The guest sits, unless it walks. Guests who drive, cool down, gamble or bathe sit without this: see
        /// <see cref="IsSeated"/>.
        /// </summary>
        public bool Seated;

        /// <summary>With goods or with a car. A taxi, a show or a slot machine is seen to in passing.</summary>
        public bool KeepsWaiterBusy;

        /// <summary>The level can end without this guest.</summary>
        public bool Leaving;

        /// <summary>The guest keeps its place in a line, but does not move up.</summary>
        public bool Through;
    }

    private static readonly StateRules Passing = new();
    private static readonly StateRules Seated = new() { Seated = true };
    private static readonly StateRules Leaving = new() { Leaving = true };
    private static readonly StateRules Through = new() { Through = true };

    private static readonly StateRules[] States = Table(
        new()
        {
            [GoToCheckIn] = new() { Serve = static guest => guest.WaitCheckIn() },
            [State.WaitCheckIn] = new()
            {
                Tick = static (guest, _) => guest.AskForRoom(),
                Serve = static guest => guest.ChooseRoom(),
                Served = DoneCheckIn,
                Prices = static guest => guest.roomRow?.Cost1,
                Work = static _ => "checkin",
                Missed = DoneCheckIn,
                GiveUp = static guest => guest.GiveUpCheckIn(),
                GoOn = static guest => guest.ToExitPoint(),
            },
            [DoneCheckIn] = Through,

            [State.InRoom] = new() { Tick = static (guest, dt) => guest.FollowPlan(dt) },
            [State.CallService] = new()
            {
                KeepsWaiterBusy = true,
                Serve = static guest => guest.Eat(guest.BackIntoRoom),
                Served = DoneService,
                Prices = OrderPrices,
                Work = OrderWork,
                Missed = DoneService,
                GiveUp = static guest => guest.EndRoomCall(),
                GoOn = static guest => guest.BackIntoRoom(),
            },

            [State.LeaveRoom] = new() { Serve = static guest => guest.WaitCheckout() },
            [WaitCheckOut] = new()
            {
                Serve = static guest => guest.DoCheckout(),
                Served = DoneCheckOut,
                Prices = static guest => guest.roomRow?.Cost2,
                Work = static _ => "checkout",
                Missed = DoneCheckOut,
                GiveUp = static guest => guest.LevelCollection.OnGuestLeaveReception(guest),
                GoOn = static guest => guest.ToExitPoint(),
            },
            [DoneCheckOut] = Through,

            [CallFeatureService] = new()
            {
                Serve = static guest => guest.DoCallSpecialService(),
                Served = DoneFeatureService,
                Prices = VisitPrices,
                Work = static guest => $"speciaservice_{guest.Visited?.Data.upgradeCfg.Id}",
                Missed = MissFeatureService,
                GoOn = static guest => guest.AfterSpecialService(),
            },
            [DoneFeatureService] = Through,

            [InRestZone] = new() { Seated = true, Tick = static (guest, dt) => guest.OrderInTime(dt, CallRestZoneService) },
            [CallRestZoneService] = new()
            {
                KeepsWaiterBusy = true,
                Serve = static guest => guest.Eat(guest.SitDown),
                Served = DoneRestZoneService,
                Prices = OrderPrices,
                Work = OrderWork,
                Missed = DoneRestZoneService,
                GoOn = static guest => guest.SitDown(),
            },

            [InLoverZone] = new() { Seated = true, Tick = static (guest, dt) => guest.OrderInTime(dt, CallLoverZoneService) },
            [CallLoverZoneService] = new()
            {
                Seated = true,
                KeepsWaiterBusy = true,
                Serve = static guest => guest.DoCallLoverZoneService(),
                Served = DoneLoverZoneService,
                Prices = OrderPrices,
                Missed = DoneLoverZoneService,
                TellsWish = true,
                GoOn = static guest => guest.SitDown(),
            },
            [DoneLoverZoneService] = Seated,

            [DoneFountainCooling] = new() { Seated = true, Tick = static (guest, _) => guest.LeaveFountain() },

            [CallParkingService] = new()
            {
                KeepsWaiterBusy = true,
                Serve = static guest => guest.DoCallParkingService(),
                Served = DoneParkingService,
                Prices = VisitPrices,
                Missed = State.DriveExit,
                GiveUp = static guest => guest.GiveUpParking(),
                GoOn = static guest => guest.DriveExit(),
            },

            [State.CallSlotService] = new()
            {
                Serve = static guest => guest.DoCallSlotService(),
                Served = DoneSlotService,
                Prices = VisitPrices,
                Missed = DoneSlotService,
                TellsWish = true,
                GiveUp = static guest => guest.RemainSlotCount = 0,
                GoOn = static guest => guest.PlaySlotTimeOut(),
            },

            [State.CallVendingService] = new()
            {
                Serve = static guest => guest.DoCallVendingService(),
                Served = DoneVendingService,
                Prices = VisitPrices,
                Work = static guest => $"vending_{guest.Visited?.Data.upgradeCfg.Id}",
                Missed = MissVendingService,
                TellsWish = true,
                GoOn = static guest => guest.AfterSpecialService(),
            },

            [Exiting] = Leaving,
            [ForceExiting] = Leaving,
            [State.DriveExit] = Leaving,
            [WaitTaxi] = Leaving,
            [WaitCableCar] = Leaving,
            [TakeTaxi] = new() { Leaving = true, Through = true },
            [TakeCableCar] = new()
            {
                Seated = true,
                Leaving = true,
                Through = true,
            },
            [State.Exit] = Leaving,
        }
    );

    public bool IsExitHotelStatue => Rules.Leaving;

    internal bool KeepsWaiterBusy => Rules.KeepsWaiterBusy;

    internal bool MovesUp => !Rules.Through;

    private StateRules Rules => States[(int)Status];

    /// <summary>Gives the guest what it waits for. Called at its arrival at the desk, it begins the wait there.</summary>
    public void DoService() => Rules.Serve?.Invoke(this);

    private static StateRules[] Table(Dictionary<State, StateRules> rows) =>
        [.. Enum.GetValues<State>().Select(state => rows.GetValueOrDefault(state, Passing))];

    private static IReadOnlyList<int>? VisitPrices(Guest guest) => guest.Visited?.Data.upgradeCfg.Cost;

    private static IReadOnlyList<int>? OrderPrices(Guest guest) =>
        guest.NeedServiceItem is { upgradeCfg: not null } item
            ? guest.Floor.Goods.GetItemPrice(item.Id)
            : guest.NeedServiceTool?.upgradeCfg?.Cost;

    private static string? OrderWork(Guest guest) => guest.NeedServiceItem?.upgradeCfg is { } row ? $"service_{row.Id}" : null;
}
