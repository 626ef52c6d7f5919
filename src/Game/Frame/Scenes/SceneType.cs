namespace Game.Frame;

/// <summary>The screens of which the game shows exactly one.</summary>
public enum SceneType
{
    Non = 0,
    Login = 1,
    Loading = 2,

    /// <summary>The room that the player is restoring.</summary>
    Home = 3,

    /// <summary>The same room, entered from the maps of the hotel game. To ask for either: <see cref="SceneFsm.IsAtHome"/>.</summary>
    HomeQZ7 = 4,

    /// <summary>A level of the hotel game.</summary>
    HotelGame = 5,

    /// <summary>The maps of the hotel game.</summary>
    Chapter = 6,

    /// <summary>A card level.</summary>
    CardPass = 7,

    /// <summary>For an editor of levels: the game has none.</summary>
    CardPassEditor = 8,
    SeasonMap = 9,
    SeasonMap60002 = 10,
    MapEctype = 11,
    MapEctype70002 = 12,
    ActivitySlot = 13,

    /// <summary>The level map, to which only the developer menu leads.</summary>
    CardPassMap = 14,
}
