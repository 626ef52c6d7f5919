using Game.Rooms;

namespace Game.Hotel;

/// <summary>Is told the progress of a hotel's download.</summary>
public interface RestaurantDownloadingListener : DownloadingListener;
