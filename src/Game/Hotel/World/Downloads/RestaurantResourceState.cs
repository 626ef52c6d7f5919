/*
 * Names the three steps of a download under fixed numbers.
 */
namespace Game.Hotel;

public enum RestaurantResourceState
{
    NeedDownload = 0,
    Downloading = 1,
    Downloaded = 2,
}
