namespace Game.Hotel;

/// <summary>The plan of a guest who takes no room, but sits down somewhere and orders.</summary>
public sealed class SpecialTimelineConfig
{
    public const int Resting = 0, Lover = 1;

    public int Id, LevelId;
    /// <summary>Seconds into the level.</summary>
    public float Spawn;
    /// <summary>An area id.</summary>
    public int Destination;
    public float WaitTime;
    public int OrderCount;
    /// <summary>The wait before each order.</summary>
    public List<float> OrderInterval = [];
    public List<int> OrderList = [];
    public int GroupId;
    /// <summary>The clip for the seat.</summary>
    public string GuestAction = "";
    public int GuestType;
}
