/*
 * Opens the debug inspector on the running game rather than on made-up objects. One test draws the
 * inspector by hand through a Gui and looks at the widget ids it leaves; the other drives the
 * in-game panel with a script of taps. Both depend on the player, which xUnit creates anew for
 * each test and Dispose ends.
 */
using Engine;
using Game.Debug;
using Game.Rooms;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Debug;

public sealed class InspectorRoadTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheLiveGameOpensFourDeepWithAllOptions()
    {
        var gui = new Gui();
        var inspector = new Inspector();
        inspector.options.showNonPublicFields = true;
        inspector.options.showStaticFields = true;
        inspector.options.showProperties = true;
        inspector.options.sortFields = true;
        object[] roots =
        [
            typeof(Game.App.Main),
            Root.Find("Game")!.Get<Game.App.GameMain>()!,
            RoomManager.Instance,
            UIManager.Instance,
            StorageManager.Instance,
            typeof(Screen),
            typeof(Host),
        ];
        foreach (var root in roots)
        {
            inspector.isFoldout.Clear();
            // Drawing adds folds to isFoldout, so each round opens what the round before revealed:
            // the first pass meets no known fold, the fifth shows four levels opened.
            for (var depth = 0; depth <= 4; depth++)
            {
                // The keys are copied because the loop writes to the dictionary it walks.
                foreach (var path in inspector.isFoldout.Keys.ToArray())
                    inspector.isFoldout[path] = true;
                gui.Pass(1000, () => inspector.Inspect("r", "r", root));
            }
            // Widgets are addressed by id, so two equal ids would make a press ambiguous; cells
            // without an id are left out.
            Assert.Distinct(gui.Cells.Select(static cell => cell.Id).Where(static id => id.Length > 0));
        }
    }

    [Fact]
    public void OnePanelShowsAtATimeAndNoEntryOfTheSaveCanBeEmptied()
    {
        DebugConsole.Switch();
        InGameMemInspector.On = true;
        // The fold of entry 1 is looked for first, so the missing button cannot be blamed on an
        // entry that is out of view.
        player.Do(
            """
            wait 0.3
            gone DebugConsole
            tap "Save Fold"
            tap "Save.StorageGame Fold"
            wheel GuiPanel -5
            tap "Save.StorageGame.CoinData Fold"
            wheel GuiPanel -1
            see "Save.StorageGame.CoinData.1 Fold"
            gone "Save.StorageGame.CoinData.1 Button"
            """
        );
    }
}
