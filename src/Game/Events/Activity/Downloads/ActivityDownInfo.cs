using Game.Rooms;

namespace Game.Events.Activity;

/// <summary>The files of one run: those that the schedule names, and those that its model also needs.</summary>
public sealed record ActivityDownInfo(
    string ActivityId,
    List<string> ActivityRes,
    Func<IReadOnlyList<LevelResVisiter.FileInfo>> OtherRes,
    DownloadingListener listener
);
