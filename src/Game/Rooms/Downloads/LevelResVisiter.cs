using Engine;
using Game.UI;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>Says whether the player has all that a room is drawn from.</summary>
public sealed class LevelResVisiter : Singletion<LevelResVisiter>
{
    /// <summary>A file to fetch: its path in the download folder, and its version.</summary>
    public sealed record FileInfo(string key, string md5);

    public IRoomSource Source { get; set; } = new ShippedRooms();

    public bool IsRoomResReady(int roomId) => Source.Has(roomId);

    /// <summary>True for a room that cannot be entered for lack of files.</summary>
    public bool TryShowHomeLackRes(int roomId) => !IsRoomResReady(roomId);

    /// <summary>Tells the player why a download came to nothing.</summary>
    public void TipDownLoadError(Action? retry = null) => CommonUtils.OpenCommonConfirmWindow(Host.Device.IsOnline && Source.IsReachable
        ? new NoticeUIData { DescString = "UI_download_resources_error", OKCallback = retry, HasCancelButton = retry is not null }
        : new NoticeUIData { DescString = "UI_no_internet_tips" });
}
