namespace Game.Config.Race;

/// <summary>The columns with which the sheet "base" of an event with a race begins.</summary>
public abstract class RacedEventBase
{
    public int Id;
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];
    public string ResPath = "";
    public string Atlas = "";
}
