/*
 * Checks the config tables and shipped layouts and reports what is wrong. Faults loads the locale
 * and the tables' findings first, then adds the problems of CardPassModle, the faults of each
 * layout and the check of the cycle row. Run prints the list to the error stream and returns 1 if
 * there is any fault, otherwise 0.
 */
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.QZ7CfgGame;

namespace Levels;

/// <summary>Names everything in level tables and layouts that cannot be right, with file, sheet and row.</summary>
public static class Check
{
    public static int Run()
    {
        var faults = Faults();
        foreach (string fault in faults)
            Console.Error.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? $"{Shipped.Levels.Count} levels are in order." : $"{faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    public static List<string> Faults()
    {
        LocaleConfigManager.Instance.LoadBakLocale();
        LocaleConfigManager.Instance.InitConfigs();
        var faults = new List<string>(ConfigCheck.Run(
            sprite => Resources.FindFile("sprites/" + sprite, ".svg") != null,
            text => LocaleConfigManager.Instance.Has(text, "en")));
        faults.AddRange(CardPassModle.Instance.Problems);
        foreach (var level in Shipped.Levels)
        {
            // A level with a second card list is checked as first and as later play; without one,
            // only as later play.
            foreach (bool later in level.CardDataList2 == null ? new[] { true } : [true, false])
            {
                var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(level, later);
                string place = $"Configs/CardPassDataConfig/CardPassData{level.Name}{(later ? "" : ", first play")}";
                faults.AddRange(LayoutCheck.Faults(pass.Layout).Select(fault => $"{place}: {fault}."));
            }
        }
        // An empty cycle list yields null, which differs from any count and is reported as well.
        if (QZ7CfgGameConfigManager.Instance.CardPassCycleList.FirstOrDefault()?.CycleFinalLevel != Shipped.Levels.Count)
            faults.Add($"Configs/QZ7/gameconfig, sheet cardpasscycle, row 1: CycleFinalLevel should be {Shipped.Levels.Count}, the number of levels.");
        return faults;
    }
}
