using Engine.Drawing;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>What the tables answer with the help of the hotel's models.</summary>
public static class HotelRows
{
    extension(HotelConfigManager tables)
    {
        /// <summary>How much easier a level is after the player's failures; null for not at all.</summary>
        public DynamicDifficultyConfig? GetDynamicDifficultyConfigByLevel(int levelId) =>
            tables.CurMapCfg.GetDynamicDifficultyConfigByFailures(GameHelper.Instance.GetLevelFailureCount(levelId));

        /// <inheritdoc cref="HotelUtils.GetToolsAreaIconById"/>
        public Sprite? GetToolsAreaIconById(int id) => HotelUtils.GetToolsAreaIconById(id);
    }
}
