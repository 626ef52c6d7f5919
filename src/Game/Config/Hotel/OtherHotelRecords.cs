namespace Game.Config.Hotel;

/// <summary>When a special guest comes and what she orders; made when a level begins.</summary>
public sealed class SpecialTimelineConfig
{
    public int Id;
    public int LevelId;
    public float Spawn;
    public int Destination;
    public float WaitTime; // unread
    public int OrderCount; // unread
    public List<float> OrderInterval = [];
    public List<int> OrderList = [];
    public int GroupId;
    public string GuestAction = "";
    public int GuestType;
}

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
