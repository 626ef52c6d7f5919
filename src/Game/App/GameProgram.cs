using System.Globalization;
using Engine;
using Engine.Prefabs;
using Sdk.Core;

namespace Game.App;

/// <summary>Puts the game into the empty tree. Whoever runs the frames calls it once before the first.</summary>
public static class GameProgram
{
    /// <summary>The options of this run.</summary>
    public static GameOptions Options { get; private set; } = new();

    public static void Start(GameOptions options)
    {
        // Tables, saves and texts are written in English number forms, wherever the player lives.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Options = options;
        Prefab.Register(typeof(GameProgram).Assembly);
        Singletons.Reset();
        PlayerFolder.Open(options.Folder?.Path);

        var node = new GameObject("Game");
        node.Add<Main>();
        node.Add<GameMain>();
    }
}
