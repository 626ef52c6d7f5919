namespace Game.Config.Race;

/// <summary>The first columns of the sheet "base" in every event with a race.</summary>
public abstract class RacedEventBase
{
    public int Id;
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];
    public string ResPath = "";
    public string Atlas = "";
}
