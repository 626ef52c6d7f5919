/*
 * Brings a guest by car to the stop, hands the car over there, and later drives the guest out.
 * ToParkingPoint seats the guest in a new car and starts the wait on arrival; DoCallParkingService
 * then hands the car over, while GiveUpParking takes the guest off the remaining count. On
 * departure ToDriveExitPoint leads to FetchCar, which holds the guest back until the drive is
 * clear and then calls DriveExit.
 */
using Point = Game.Hotel.eScenePointType;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// A guest who comes by car waits at the gate for the valet, and fetches the car by the back door.
public sealed partial class Guest
{
    private const float DriveInFactor = 2;
    private const float StartUpTime = 1;
    private const float LookAgainTime = 1;
    private const float GateWidth = 200;
    private const float GateSpareTime = 2;
    private static readonly (float Least, float Most) DriveOutFactor = (2, 5);

    public string GuestCarAvatar { get; private set; } = "";

    private void GetIntoCar(Point where)
    {
        // Chosen once and kept, so that the car fetched at the end looks like the one that
        // arrived.
        if (GuestCarAvatar == "")
            GuestCarAvatar = Floor.GuestManager.GetViechleAvtar(GroupConfig.Id);
        SetPoint(Floor.Layout.GetKeyPoint(where));
        var car = new HotelCar(Floor, GuestCarAvatar);
        car.GuestDrive(this);
        ChangeAnimation("idle");
    }

    private void ToParkingPoint()
    {
        Status = State.ToParking;
        GetIntoCar(Point.CarEnter);
        UseSpeed(SpeedType.TempSpeed, NormalSpeed * DriveInFactor);
        GoTo(Point.CarStop, () =>
        {
            Status = State.CallParkingService;
            Visited = Floor.CarStop;
            UseSpeed(SpeedType.NormalSpeed);
            WaitAtVisited();
            Floor.Guide(HotelGGEventTypeEnum.GuestArrivePark, ID);
        });
    }

    private void DoCallParkingService()
    {
        FinishService();
        EndVisit();
        LevelCollection.HasParkingServiceNow = false;
        LevelCollection.GuestHandoverCar(CarDriveNow!);
        Arrived();
    }

    private void GiveUpParking()
    {
        IsNeedCheckIn = false;
        IsNeedCooling = false;
        LevelCollection.HasParkingServiceNow = false;
        LevelCollection.ChangeRemainGuestCount(-1, TriggerChange: true);
    }

    private void ToDriveExitPoint() => GoTo(Point.BackDoorIn, FetchCar);

    private void FetchCar()
    {
        // Looks again after a second until the drive is clear. The retry belongs to the guest, so
        // KillAllDelayCallTweens ends it.
        if (!Floor.IsDriveClear)
        {
            DelayedCall(LookAgainTime, FetchCar);
            return;
        }
        GetIntoCar(Point.CarInside);
        DriveExit();
    }

    private void DriveExit()
    {
        EndVisit();
        var speed = NormalSpeed * Floor.Dice.Between(DriveOutFactor.Least, DriveOutFactor.Most);
        // The faster the car, the shorter the gate stays open: a speed of 100 gives 200 / 100 + 2
        // = 4 seconds. The spare time also covers the start-up second before the car moves.
        Floor.CarStop?.OpenCarGate(GateWidth / speed + GateSpareTime);
        UseSpeed(SpeedType.TempSpeed, speed);
        if (!IsForceExiting)
            Status = State.DriveExit;
        DelayedCall(StartUpTime, () => GoTo(Point.CarExit, Exit));
    }
}
