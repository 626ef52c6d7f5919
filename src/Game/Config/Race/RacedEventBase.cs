namespace Game.Config.Race;

/// <summary>The first columns of the sheet "base" in every event with a race.</summary>
public abstract class RacedEventBase
{
    public int Id;
    public List<int> OpenType = []; // unread
    public List<int> OpenTypeParam = []; // unread
    public string ResPath = ""; // unread
    public string Atlas = "";
}
