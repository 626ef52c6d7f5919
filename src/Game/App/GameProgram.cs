using System.Globalization;
using Engine;
using Game.Frame;
using Sdk.Core;

namespace Game.App;

/// <summary>Starts the game in an empty tree. Call it once, before the first frame; <see cref="GameMain"/> goes on from there.</summary>
public static class GameProgram
{
    public static void Start(GameOptions options)
    {
        // Tables, saves and texts are written in English number forms, wherever the player lives.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

        // Nothing stays of a game that ran before in this process.
        Singletons.Reset();
        Resources.Cover([]);

        GameOptions.Current = options;
        PlayerFolder.Open(options.Folder?.Path);
        TreeParts.Register();
        Features.Plug(Sockets.Instance);
        // Checked on the thread that reads the tables, so that the first picture does not wait.
        Sockets.Instance.ReadAtStart("plugs", static () => Features.CheckPlugs(Sockets.Instance).ForEach(Log.Error));

        new GameObject("Game").Add<GameMain>();
    }
}
