namespace Game.Cards.Rules;

/// <summary>The map that a level belongs to.</summary>
public enum MapType
{
    MapNormal = 1,

    /// <summary>The branch maps of the two treasure events.</summary>
    MapEctype = 2,
    MapEctype70002 = 3,
}
