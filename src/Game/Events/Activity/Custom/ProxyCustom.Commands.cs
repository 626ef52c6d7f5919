using Game.Frame;
using Game.UI;

namespace Game.Events.Activity;

// The developer menu.
public sealed partial class ProxyCustom
{
    public override List<DebugCfg> GetDebugCfg() =>
        [
            new("Show beginner status", static (_, _) => CommonUtils.Tell($"status:{Chains.Status}")),
            new("Switch beginner status", (_, _) => chains.SwitchStatus()),
            new("Reset chosen events", (_, _) =>
            {
                Configure.GetData().Custom.Clear();
                Dispose();
                Init();
                Model.Instance.RequestActivityInfosFromServer();
            }) { ClosesMenu = true },
            new("Reset all events", static (_, _) => Reload(Configure.GetData().Clear)) { ClosesMenu = true },
            new("Start an event chain\nchain (1)", (chain, _) => chains.BeginAnew(DebugCfg.Number(chain, 1)))
            {
                ClosesMenu = true,
            },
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
            new("Clear main events", static (_, _) => Reload(mains.Clear)) { ClosesMenu = true },
        ];

    private static void Reload(Action clear)
    {
        Model.Instance.Dispose();
        clear();
        Configure.ReloadGame();
    }
}
