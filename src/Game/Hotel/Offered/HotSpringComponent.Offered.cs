namespace Game.Hotel;

public sealed partial class HotSpringComponent
{
    /// <summary>The room's guest fetches the suitcase, and leaves.</summary>
    public void BackToRoom()
    {
        if (TheRoom is { SomeOne: { } guest } room)
            guest.LeaveHotSpring(room);
    }
}
