using Game.Rooms;

namespace Game.Events.Activity;

/// <summary>The files of one run: those in the schedule, and others that the event's model needs.</summary>
public sealed record ActivityDownInfo(
    string ActivityId,
    List<string> ActivityRes,
    Func<IReadOnlyList<LevelResVisiter.FileInfo>> OtherRes,
    DownloadingListener listener
);
