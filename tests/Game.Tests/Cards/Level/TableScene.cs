using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Tests.Home;

namespace Game.Tests.Cards.Level;

/// <summary>A game that is ready to open a card level, and the window with its table.</summary>
public abstract class TableScene : Scene
{
    // The tables are read in the first frame.
    protected TableScene() => Host.Step(0.1f);

    protected static CardPassWindows Window => Player.Table;

    protected static bool IsShown(string path) => Window.Node.Find(path)!.ActiveInTree;

    protected static string Text(string path) => Window.Node.Find<Label>(path)!.Text;

    /// <summary>Clicks in one of the tips over the table.</summary>
    protected static void ClickTip(string path) => Window.Click("TipsUI/" + path);
}
