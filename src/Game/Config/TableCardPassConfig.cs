using Game.Config.Levels;

namespace Game.Config;

/// <summary>A card level for one group of players: the level's row and the group's row of deal parameters.</summary>
public sealed partial class TableCardPassConfig(CardPassConfig config, CardPassParam param)
{
    public CardPassConfig Config { get; } = config;
    public CardPassParam Param { get; } = param;
}
