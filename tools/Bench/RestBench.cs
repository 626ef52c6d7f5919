using Game.Debug;

namespace Bench;

/// <summary>Home while the player does nothing, in every furnished room and each of its three designs.</summary>
public static class RestBench
{
    private const int Designs = 3;
    private const double Seconds = 6;

    // By then the runtime has compiled anew what runs often.
    private const double WarmUp = 30;

    /// <param name="visit">The game.</param>
    /// <param name="rooms">Their numbers; none means all.</param>
    public static void Run(Visit visit, string[] rooms)
    {
        visit.Wait(WarmUp);
        foreach (var room in rooms.Length > 0 ? rooms.Select(int.Parse) : Enumerable.Range(1, RoomBench.Rooms))
        {
            RoomBench.Enter(visit.Window, room);
            for (var design = 1; design <= Designs; design++)
            {
                DebugModel.Run(DebugModel.Instance.Find("Furnish room")[0], "", $"{design}");
                visit.Wait(Seconds);
                Figure.Print("home.cpu", visit.Wait(Seconds), "%", $"room {room}, design {design}");
                visit.Picture($"room-{room}-{design}");
            }
        }
    }
}
