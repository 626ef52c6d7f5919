namespace Game.Hotel;

/// <summary>Whether a show is on.</summary>
public enum eStageStatus
{
    None,
    Starting,
    InShowTime,
    NoShowTime,
}
