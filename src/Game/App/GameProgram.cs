using System.Globalization;
using Engine;
using Engine.Prefabs;
using Game.Frame;
using Sdk.Core;

namespace Game.App;

/// <summary>Puts the game into the empty tree. Whoever runs the frames calls it once before the first.</summary>
public static class GameProgram
{
    public static void Start(GameOptions options)
    {
        // Tables, saves and texts are written in English number forms, wherever the player lives.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        GameOptions.Current = options;
        Prefab.Register(typeof(GameProgram).Assembly);
        Singletons.Reset();
        Resources.Cover([], []);
        PlayerFolder.Open(options.Folder?.Path);
        Features.Plug(Sockets.Instance);

        var node = new GameObject("Game");
        node.Add<MyMain>();
        node.Add<GameMain>();
    }
}
