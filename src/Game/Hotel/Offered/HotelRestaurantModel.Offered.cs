namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelRestaurantModel
{
    private readonly List<RestaurantDownloadingListener> listeners = [];

    public IReadOnlyList<RestaurantDownloadingListener> DownloadingListeners => listeners;

    public void AddDownloadingListener(RestaurantDownloadingListener listener)
    {
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    public void RemoveDownloadingListener(RestaurantDownloadingListener listener) => listeners.Remove(listener);
}
