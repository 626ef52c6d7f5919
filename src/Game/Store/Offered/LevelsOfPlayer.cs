using Game.Config;
using Game.Frame;

namespace Game.Store;

/// <summary>The card levels' rows as the player's groups choose them. The game itself asks CardPassModle.</summary>
public static class LevelsOfPlayer
{
    extension(QZ7Utils)
    {
        /// <summary>Her test group chooses the set, and her commercial group the list; an unknown one gets the first list.</summary>
        public static List<TableCardPassConfig> GetCardPassConfigList()
        {
            var groups = QZ7Utils.GetCardPassConfigList(ABTestManager.Instance.CheckABTest(ABTestKeys.CARD_PASS_LEVEL));
            return groups.GetValueOrDefault(ClientUserGroupCardPassModel.Instance.CardPassParamUseType)
                ?? groups.Values.FirstOrDefault()
                ?? [];
        }
    }
}
