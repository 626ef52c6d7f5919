using Engine;
using Game.Config;
using Game.Config.Race;
using Game.Frame;
using static Game.Frame.DebugCfg;

namespace Game.Events.Race;

/// <summary>The race against computer rivals that events can run, and the rewards that wait for their end.</summary>
public sealed class RaceFeature : Feature
{
    private const string SharedSheets = "Configs/Events/Race/race";

    public override void Plug(Sockets game)
    {
        // Created before any event can send it a reward.
        game.AtStart("rewards to come", static () => _ = RewardSendCenter.Model.Instance);
        game.AtHome("RewardSendCenter", static () => RewardSendCenter.Model.Instance.Check());
        game.Check(static check => CheckSheets(check, SharedSheets, Resources.Load<string>(SharedSheets) ?? ""));
        game.Sample(RaceTrialWindow.Path, RaceTrialWindow.Open);
        game.Commands("Events", static () => [Closes("Trial race", static (_, _) => RaceTrialWindow.Open())]);
    }

    /// <summary>Checks the race sheets in a text.</summary>
    public static void CheckSheets(ConfigCheck check, string name, string text)
    {
        check.At(name);
        if (Model.FaultIn(text) is { } fault)
            check.Fault($"cannot be played: {fault}");
        var tables = new RankConfigManager();
        tables.Read(text);
        tables.RankRewardList.ForEach(row => check.Entries(row.Rewards));
        tables.AIDataList.ForEach(row =>
            check.Paired(nameof(row.ScoreRangle), row.ScoreRangle.Count, nameof(row.ScoreWeight), row.ScoreWeight.Count)
        );
    }
}
