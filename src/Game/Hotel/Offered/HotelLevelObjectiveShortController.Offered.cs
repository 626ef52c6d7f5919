/*
 * Lets callers read or replace the close callback, which may be null.
 */
namespace Game.Hotel;

public sealed partial class HotelLevelObjectiveShortController
{
    public Action? CloseCallback
    {
        get => closeCallback;
        set => closeCallback = value;
    }
}
