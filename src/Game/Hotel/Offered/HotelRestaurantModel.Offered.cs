/*
 * Keeps the list of download listeners. Adding checks the list first, so a listener added twice is
 * held once, and removing an unknown one changes nothing.
 */
namespace Game.Hotel;

public sealed partial class HotelRestaurantModel
{
    public List<RestaurantDownloadingListener> DownloadingListeners { get; } = [];

    public void AddDownloadingListener(RestaurantDownloadingListener listener)
    {
        if (!DownloadingListeners.Contains(listener))
            DownloadingListeners.Add(listener);
    }

    public void RemoveDownloadingListener(RestaurantDownloadingListener listener) => DownloadingListeners.Remove(listener);
}
