namespace Game.Hotel;

/// <summary>A guest's car. It does not move by itself: it is wherever its driver is.</summary>
public sealed class HotelCar(HotelFloor floor, string avatarName) : HotelVehicle(floor)
{
    private const float LongestWayBack = 1.5f;

    public override string Kind => "Car";

    /// <summary>Which of the map's cars it is.</summary>
    public string AvatarName { get; } = avatarName;

    /// <summary>Whose car it is, also while the valet drives it.</summary>
    public Guest? Owner { get; private set; }

    public Character? Driver => Riders.LastOrDefault();

    public override bool IsMoving => Driver is { IsMoveing: true };

    public void GuestDrive(Guest? guest)
    {
        if (guest is null)
            return;
        Owner = guest;
        Floor.Vehicles.Add(this);
        Board(guest);
        // Puts the car where its driver is.
        Tick(0);
    }

    public void HandOver(Employee? employee)
    {
        if (employee is null)
            return;
        if (Driver is { } driver)
            Alight(driver);
        employee.IsInService = true;
        employee.SetPoint(Floor.Layout.GetKeyPoint(eScenePointType.CarStop));
        Board(employee);
        employee.Turn(IsFacingRight);
        employee.ChangeAnimation("idle");
    }

    /// <summary>Puts the car away; the valet returns through the back door.</summary>
    public void Parked()
    {
        var valet = Driver as Employee;
        Reset();
        if (valet is null)
            return;
        valet.SetPoint(Floor.Layout.GetKeyPoint(eScenePointType.BackDoorIn));
        // He has time again then at the latest, even if no way leads back.
        var latest = valet.DelayedCall(LongestWayBack, () => valet.IsInService = false);
        valet.MoveTo(eScenePointType.BackDoorOut, () =>
        {
            Floor.Clock.Cancel(latest);
            valet.IsInService = false;
        });
    }

    public override void Tick(float dt)
    {
        if (Driver is { } driver)
        {
            Position = driver.Position;
            Layer = driver.Layer;
            IsFacingRight = driver.IsFacingRight;
        }
        else
            Reset();
    }
}
