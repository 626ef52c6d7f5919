/*
 * Hands the card pass its test for variant B at launch, and adds commands that log the player's
 * segment and test group, set the group or reload it.
 */
using Engine;
using Game.Cards.Rules;
using Game.Frame;

namespace Game.Unlocks;

/// <summary>Features that depend on the player's progress and payments.</summary>
public sealed class UnlocksFeature : Feature
{
    public override void Plug(Sockets game)
    {
        // Stores the question, not its answer: CheckABTest runs at each call of IsVariantB, not
        // once at launch.
        game.AtLaunch(static () =>
            CardPassModle.Instance.IsVariantB = static () => ABTestManager.Instance.CheckABTest(ABTestKeys.CARD_PASS_LEVEL)
        );
        game.Command("Player groups", "Segment and test group\nsee the log", static (_, _) =>
            Log.Info(
                $"Segment {(ClientType)RFMModel.Instance.GetClientTypeByRFM()}; test group '{ABTestManager.Instance.groups}'"
            )
        );
        game.Command("Player groups", "Set the test group\nname (none)", static (name, _) =>
            Sdk.Assets.ChangeableConfig.Instance.SetGroupId(name.Trim())
        );
        game.Command("Player groups", "Reload the test group", static (_, _) => ABTestManager.Instance.ReloadData());
    }
}
