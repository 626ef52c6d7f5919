/*
 * Hooks the control centre into the game: its table is read at start, its rows can be checked, and
 * a command logs the unlocked features.
 */
using Engine;
using Game.Config;
using Game.Config.ControlCenter;
using Game.Frame;

namespace Game.Hotel;

public sealed partial class ControlCenterModel
{
    internal static void Plug(Sockets game)
    {
        game.AtStart("control centre", Init);
        game.Check(Check);
        game.Command("Player groups", "What the control centre opens\nsee the log", static (_, _) =>
            Log.Info($"Unlocked: {string.Join(", ", Enum.GetValues<eMainControl>().Where(IsUnlock))}")
        );
    }

    private static void Check(ConfigCheck check)
    {
        var file = ControlCenterConfigManager.Instance;
        file.InitConfig();
        check.Each(file, "maincontrol", file.MainControlList, null, row =>
        {
            // ByName skips such a row silently, which leaves its feature locked.
            if (!Enum.TryParse<eMainControl>(row.Id, out _))
                check.Fault($"names the feature \"{row.Id}\", which does not exist");
            // CheckUnlockType reads both lists by one index, so a missing parameter would throw
            // there.
            check.Paired(nameof(row.UnlockType), row.UnlockType.Count, nameof(row.UnlockParam), row.UnlockParam.Count);
            // Holds throws on a kind outside the enum.
            row.UnlockType.ForEach(type => check.Known("condition", [.. Enum.GetValues<UnlockType>().Cast<int>()], type));
        });
    }
}
