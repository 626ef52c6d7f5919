using System.Globalization;
using Engine;
using Engine.Prefabs;
using Game.Debug;
using Game.Frame;
using Game.Startup;
using Sdk.Core;

namespace Game.App;

/// <summary>Starts the game in an empty tree. Call it once, before the first frame.</summary>
public static class GameProgram
{
    public static void Start(GameOptions options)
    {
        // Tables, saves and texts are written in English number forms, wherever the player lives.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        GameOptions.Current = options;
        RegisterParts();
        Singletons.Reset();
        Resources.Cover([]);
        PlayerFolder.Open(options.Folder?.Path);
        Features.Plug(Sockets.Instance);
        // Checked on the thread that reads the tables, so that the first picture does not wait.
        Sockets.Instance.ReadAtStart("plugs", static () => Features.CheckPlugs(Sockets.Instance).ForEach(Log.Error));

        var node = new GameObject("Game");
        node.Add<MyMain>();
        node.Add<GameMain>();
    }

    /// <summary>Makes the game's components known to the trees that name them. A second call changes nothing.</summary>
    internal static void RegisterParts() => Prefab.Register(typeof(GameProgram).Assembly, IsPartOfTrees);

    // A tree may have been downloaded, so it must not contain a second program or manager, nor tools for developers that act by
    // themselves.
    private static bool IsPartOfTrees(Type type)
    {
        for (var above = type.BaseType; above is not null; above = above.BaseType)
            if (above.IsGenericType && above.GetGenericTypeDefinition() == typeof(Manager<>))
                return false;
        if (type == typeof(DebugButtonController) || type == typeof(FpsButtonController) || type == typeof(TestRoom))
            return true;
        return type.Namespace is not ("Game.App" or "Game.Debug" or "Game.Downloads")
            && type != typeof(SceneFsm)
            && type != typeof(LoadingController);
    }
}
