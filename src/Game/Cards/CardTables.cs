/*
 * Runs the same checks over the two sets of levels, which share one file and differ in the ending
 * of their table's name: none, or _b. Levels first gathers the known ids, then goes through the
 * rows and reports to the ConfigCheck.
 */
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Config.Levels;

namespace Game.Cards;

/// <summary>Checks the tables of both sets of levels.</summary>
internal static class CardTables
{
    public static void Check(ConfigCheck check)
    {
        var file = QZ7CfgCardPassConfigManager.Instance;
        Levels(check, file, "", file.CardPassConfigList, file.CardPassParamList);
        Levels(check, file, "_b", file.CardPassConfigBList, file.CardPassParamBList);
    }

    private static void Levels(
        ConfigCheck check,
        QZ7CfgCardPassConfigManager file,
        string set,
        List<CardPassConfig> levels,
        List<CardPassParam> parameters
    )
    {
        // A level and its deal share an id: level row 7 needs a parameter row 7 from the same set.
        // The combo rewards below are common to both sets.
        var dealt = parameters.Select(row => row.Id).ToHashSet();
        var combos = QZ7CfgGameConfigManager.Instance.CardCombineDataList.Select(row => row.RewardType).ToHashSet();
        check.Each(file, "cardpassconfig" + set, levels, row =>
        {
            // Moving scenery is not looked up as a sprite, so its name must be kept out of this
            // check.
            if (!CardPassDefine.IsMovingScenery(row.BgName))
                check.Sprite(row.BgName);
            check.Sprite(row.CardBgName);
            check.Known("deal parameters", dealt, row.Id);
            row.CombineTypeList.ForEach(type => check.Known("combo reward", combos, type));
            row.PassFrontItemList.ForEach(check.Item);
            check.Paired("PassOpenGrowUpPrefabs", row.PassOpenGrowUpPrefabs.Count, "PassOpenSounds", row.PassOpenSounds.Count);
        });
    }
}
