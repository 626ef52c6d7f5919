namespace Game.Hotel;

/// <summary>
/// A moment worth showing or hearing, at once or so many seconds later. The rules have counted it already; all that lasts is
/// state, and read from there.
/// </summary>
public readonly record struct Happening(
    HappeningKind Kind,
    Character? Who = null,
    HotelBaseComponent? Where = null,
    int Amount = 0,
    string Name = "",
    float Delay = 0
);
