using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>Takes no errands: his bandstand sends him to the lovers and back.</summary>
public sealed class Musician : Employee
{
    private const float Pace = 150;

    public Musician(HotelFloor floor)
        : base(floor) => InitSpeed(Pace);

    public override EmployeeType EType => EmployeeType.MUSICIAN;

    /// <summary>True while he plays: notes then rise from him.</summary>
    public bool IsPerforming => CAnimationName == GetWorkAniName();

    public void Idle() => ChangeAnimation(GetIdleAniName());

    public void Perform() => ChangeAnimation(GetWorkAniName());

    public void SetVisiable(bool isVisiable)
    {
        if (isVisiable)
            Show();
        else
            Hide();
    }
}
