using Game.Rooms;
using Protocol;

namespace Game.Events.Activity;

/// <summary>A kind of event, as the registry knows it.</summary>
public interface IEntity : DownloadingListener
{
    string ActivityType { get; }

    bool Init();

    void Dispose();

    /// <summary>The event's own files that are still missing.</summary>
    IReadOnlyList<LevelResVisiter.FileInfo> GetOtherResFiles();

    /// <summary>Why the event cannot be played with this text; null when it can. Changes nothing.</summary>
    string? FaultIn(string configJson);

    void InitFromServerData(ResActivity entry);
}
