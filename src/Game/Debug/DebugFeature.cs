using Engine;
using Game.Cards.Level;
using Game.Frame;
using Game.UI;

namespace Game.Debug;

/// <summary>The parts of the game that only developers see.</summary>
public sealed class DebugFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.Sample(CardPassCtrl.Window, static () => LevelSamples.Open("peaks"));
        // The menu's tabs pick them by name, also where a test opens it.
        game.Commands("Common", DebugCommands.Common);
        game.Commands("Snapshots", static () => DebugModel.Instance.GetStorageCfg());
        game.Commands("Ads", DebugCommands.Adverts);
        game.Commands("Levels", DebugCommands.Levels);
        game.Commands("News", NoticeCommands.All);
        game.Commands("Windows", DebugCommands.Windows);
        game.Commands("Platform", PlatformCommands.Platform);
#if DEBUG
        game.Commands("Platform", TestNetwork.Commands);
#endif
        game.Commands("Recorder", PlatformCommands.Recorder);
        if (!GameOptions.Current.Debug)
            return;
        game.AtLaunch(static () =>
        {
            CardPassCtrl.Instance.CardsPlayed = CardRTEditorUtil.GenerateCardPassSolitaireData;
            var node = new GameObject("Debug");
            node.Add<ShowFPS>();
            node.Add<ShowNetwork>();
            node.Add<ShowMemory>();
            node.Add<DebugKeys>();
            GameObject.Instantiate(Resources.Load<GameObject>("Debug/DebugButton")!, UIRoot.Instance.mRoot);
        });
    }
}
