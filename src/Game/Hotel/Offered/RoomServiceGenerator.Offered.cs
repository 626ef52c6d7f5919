namespace Game.Hotel;

public sealed partial class RoomServiceGenerator
{
    public bool IsSearching => phase == Phase.Searching;

    /// <summary>True when the first batch has been looked after.</summary>
    public bool IsFirstRoundTriggered => phase is Phase.Searching or Phase.Dispatching or Phase.Judging;

    /// <summary>Begins with the first batch now, also before a guest is in the room. False when it has begun already.</summary>
    public bool TryTriggerFirstRound()
    {
        if (!IsGenerating || IsFirstRoundTriggered)
            return false;
        Enter(Phase.Searching);
        return true;
    }

    public IReadOnlyList<RoomServiceGeneratorItem> RoomServiceGeneratorItems => batches;
}
