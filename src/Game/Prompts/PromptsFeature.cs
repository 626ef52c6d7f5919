using Engine;
using Game.Frame;

namespace Game.Prompts;

/// <summary>When the game may ask for a like, a rating or an account.</summary>
public sealed class PromptsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.SubSystem<PopupSubSystem>();
        game.SubSystem<RedSpotSystem>();
        game.Command("Platform", "Prompts after a level\nthe level won, levels today (1)", static (level, today) =>
        {
            PopupSubSystem.Instance.OnWordLevelFinished(DebugCfg.Number(level) + 1, DebugCfg.Number(today, 1));
            Log.Info($"Prompts that are due: {string.Join(", ", UIPopupManager.Instance.Waiting.Select(static prompt => prompt.type))}");
            UIPopupManager.Instance.TryPopup();
        });
        game.Command("Platform", "Clear the prompts' waits", static (_, _) => PopupSubSystem.Instance.ClearPopupIntervalTime());
    }
}
