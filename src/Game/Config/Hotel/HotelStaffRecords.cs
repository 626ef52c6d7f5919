namespace Game.Config.Hotel;

/// <summary>An outfit for the staff.</summary>
public sealed class HotelFashionConfig
{
    public int Id;
    public string Name = "";
    public string Icon = "";
    public string Spine = "";
    public int CanEquip;
    public string Hint = "";
    public string JumpTo = ""; // unread
    public int Origin;
}

/// <summary>The staff of a hotel.</summary>
public enum EmployeeType
{
    WAITER,
    RECEPTIONIST,
    MUSICIAN,
}
