using Engine;

namespace Game.Rooms;

/// <summary>Pretends that one shipped room has to be fetched first: for the developer menu and tests.</summary>
public sealed class WithheldRoom(int withheldId, float seconds) : IRoomSource
{
    private readonly ShippedRooms shipped = new();
    private bool hasArrived;

    public bool IsReachable { get; set; } = true;

    /// <summary>Whether the connection breaks half way.</summary>
    public bool Breaks { get; set; }

    public bool Has(int roomId) => (roomId != withheldId || hasArrived) && shipped.Has(roomId);

    public IEnumerable<float> Fetch(int roomId)
    {
        for (var share = 0f; share < (Breaks ? 0.5f : 1); share += Time.RealDelta / seconds)
            yield return share;
        if (roomId == withheldId && !Breaks)
            hasArrived = true;
    }
}
