namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RestaurantNameController
{
    /// <summary>The chapter makes no difference.</summary>
    public void SetData(HotelRestaurantModel restaurantData, int chapterId) => SetData(restaurantData);
}
