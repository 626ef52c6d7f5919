namespace Game.Homecoming;

public sealed partial class WorldCheckModel
{
    /// <summary>Gives a lesson that follows another some frames to begin, before the steps go on.</summary>
    public void WaitForGuideThenCheck() => framesAtRest = 0;
}
