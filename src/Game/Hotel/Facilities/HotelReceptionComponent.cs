namespace Game.Hotel;

/// <summary>A desk. Its name says whether it is for check-in, for check-out or for both.</summary>
public sealed class HotelReceptionComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public const string In = "ReceptionCheckIn";
    public const string Out = "ReceptionCheckOut";
    public const string Both = "Reception";

    public override bool OnBtnClick(bool doScale = true)
    {
        // No room is meant any more for an errand that she has called off, or that met nobody.
        if (LevelCollection.CheckInErrands == 0)
            LevelCollection.ForgetEarlyRooms();
        return base.OnBtnClick(doScale);
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        HungNode switch
        {
            In => LevelCollection.CanCheckIn(),
            Out => LevelCollection.CanCheckOut(),
            Both => LevelCollection.CanCheckInOrOut(),
            _ => eCanWorkReason.NoWork,
        };

    protected override void WorkDone()
    {
        base.WorkDone();
        if (HungNode == In)
            LevelCollection.CheckIn();
        else if (HungNode == Out)
            LevelCollection.CheckOut();
        else if (HungNode == Both)
            LevelCollection.CheckInOrOut();
    }
}
