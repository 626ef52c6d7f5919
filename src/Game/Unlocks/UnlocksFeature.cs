using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.ControlCenter;
using Game.Frame;

namespace Game.Unlocks;

/// <summary>Features that depend on the player's progress and payments.</summary>
public sealed class UnlocksFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtStart("control centre", ControlCenterModel.Init);
        game.AtLaunch(static () =>
            CardPassModle.Instance.IsVariantB = static () => ABTestManager.Instance.CheckABTest(ABTestKeys.CARD_PASS_LEVEL)
        );
        game.Check(Check);
        game.Command("Player groups", "Unlocks and segment\nand test group; see the log", static (_, _) =>
            Log.Info(
                $"Unlocked: {string.Join(", ", Enum.GetValues<eMainControl>().Where(ControlCenterModel.IsUnlock))}; "
                    + $"segment {(ClientType)RFMModel.Instance.GetClientTypeByRFM()}; test group '{ABTestManager.Instance.groups}'"
            )
        );
        game.Command("Player groups", "Set the test group\nname (none)", static (name, _) =>
            Sdk.Assets.ChangeableConfig.Instance.SetGroupId(name.Trim())
        );
        game.Command("Player groups", "Reload the test group", static (_, _) => ABTestManager.Instance.ReloadData());
    }

    private static void Check(ConfigCheck check)
    {
        var file = ControlCenterConfigManager.Instance;
        file.InitConfig();
        check.Each(file, "maincontrol", file.MainControlList, null, row =>
        {
            if (!Enum.TryParse<eMainControl>(row.Id, out _))
                check.Fault($"names the feature \"{row.Id}\", which does not exist");
            check.Paired(nameof(row.UnlockType), row.UnlockType.Count, nameof(row.UnlockParam), row.UnlockParam.Count);
            row.UnlockType.ForEach(type => check.Known("condition", [.. Enum.GetValues<UnlockType>().Cast<int>()], type));
        });
    }
}
