namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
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
