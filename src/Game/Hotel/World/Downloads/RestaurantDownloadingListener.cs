using Game.Rooms;

namespace Game.Hotel;

/// <summary>Hears how the download of one hotel goes.</summary>
public interface RestaurantDownloadingListener : DownloadingListener;
