namespace Game.Frame;

/// <summary>The screens of which the game shows exactly one.</summary>
public enum SceneType
{
    Non = 0,
    Login = 1,
    Loading = 2,
    Home = 3,
    HomeQZ7 = 4,
    HotelGame = 5,
    Chapter = 6,
    CardPass = 7,
    CardPassEditor = 8,
    SeasonMap = 9,
    SeasonMap60002 = 10,
    MapEctype = 11,
    MapEctype70002 = 12,
    ActivitySlot = 13,
    CardPassMap = 14,
}
