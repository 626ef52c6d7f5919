/*
 * Builds the developer menu for chained and main events. Entries either show or change state
 * through Chains, or empty part of the save. After emptying it, the runs in memory have to be
 * rebuilt, by Dispose and Init on the spot or by Reload for the whole game.
 */
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Events.Activity;

// The developer menu.
public sealed partial class ProxyCustom
{
    public override List<DebugCfg> GetDebugCfg() =>
        [
            new("Show beginner status", static (_, _) => CommonUtils.Tell($"status:{Chains.Status}")),
            new("Switch beginner status", (_, _) => chains.SwitchStatus()),
            Closes("Reset chosen events", (_, _) =>
            {
                // The save is emptied before Init, which would otherwise take the old runs up
                // again from CustomList.
                Configure.GetData().Custom.Clear();
                Dispose();
                Init();
                Model.Instance.RequestActivityInfosFromServer();
            }),
            Closes("Reset all events", static (_, _) => Reload(Configure.GetData().Clear)),
            Closes("Start an event chain\nchain (1)", (chain, _) => chains.BeginAnew(Number(chain, 1))),
            new("Show event chains", (_, _) => CommonUtils.Tell($"{chains}")),
            new("Show main events", static (_, _) =>
                CommonUtils.Tell(
                    string.Concat(
                        mains.Select(static main =>
                            $"{main.Key}  {main.Value.Id} {main.Value.ActivityMode}  IsTest:{main.Value.IsTest}\r\n"
                        )
                    )
                )
            ),
            Closes("Clear main events", static (_, _) => Reload(mains.Clear)),
        ];

    private static void Reload(Action clear)
    {
        // The events are let go before their data is cleared, and the game reloads last, so it
        // starts from the emptied save.
        Model.Instance.Dispose();
        clear();
        Configure.ReloadGame();
    }
}
