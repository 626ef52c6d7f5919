namespace Game.Hotel;

/// <summary>
/// Something to show or to play a sound for, now or after a delay. It is counted already when it is sent. Anything that lasts is
/// not sent but read from the floor's state.
/// </summary>
public readonly record struct Happening(
    HappeningKind Kind,
    Character? Who = null,
    HotelBaseComponent? Where = null,
    int Amount = 0,
    string Name = "",
    float Delay = 0
);
