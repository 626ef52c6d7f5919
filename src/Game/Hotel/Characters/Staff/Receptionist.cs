/*
 * Staffs the desks through a WorkContainer, which walks the employee to each errand and calls
 * ReviseOrientation when the work starts; PlayEnd closes the level with a clip.
 */
using Game.Config.Hotel;
using static Game.Hotel.eScenePointType;

namespace Game.Hotel;

/// <summary>Works at the desks, and takes the photographs.</summary>
public sealed class Receptionist : Employee
{
    private static readonly (eScenePointType Post, eScenePointType Guest)[] Desks =
    [
        (ReceptionQueueTarget, ReceptionCheck),
        (CheckInQueueTarget, CheckIn),
        (CheckOutQueueTarget, CheckOut),
    ];

    public Receptionist(HotelFloor floor)
        : base(floor)
    {
        WorkContainer = new WorkContainer(this);
        InitSpeed(floor.Settings.ReceptionistMoveSpeed);
    }

    public override EmployeeType EType => EmployeeType.RECEPTIONIST;

    public override string GetIdleAniName() => "idle1";

    public override void ReviseOrientation()
    {
        // A post that is not CurrentPoint is skipped, so away from the desks the orientation stays
        // as it was.
        foreach (var (post, guest) in Desks)
            if (Floor.Layout.GetKeyPoint(post) == CurrentPoint)
                TurnTo(Floor.Layout.GetKeyPointPos(guest));
    }

    public override void PlayEnd(bool isLevelPass)
    {
        // The base call resets the employee, so the clip has to start after it.
        base.PlayEnd(isLevelPass);
        ChangeAnimation(isLevelPass ? "bravo1" : "failure", loop: isLevelPass);
    }
}
