namespace Game.Hotel;

public sealed partial class RestaurantNameController
{
    /// <summary>The chapter makes no difference.</summary>
    public void SetData(HotelRestaurantModel restaurantData, int chapterId) => SetData(restaurantData);
}
