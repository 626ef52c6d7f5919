using System.Numerics;
using Desktop;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Cards.Rules;
using Game.Frame;

// The tree and the clock are one for the process, so scenes run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Game.Tests;

/// <summary>A game started in an empty tree, with nothing saved and a log that can be read.</summary>
public abstract class Scene
{
    private static readonly ServerChoice Servers = new();

    private static readonly Script Hand = new(
        static () =>
        {
            Host.Frame(1 / 60f);
            return true;
        },
        save: static _ => { },
        print: static _ => { }
    );

    /// <param name="withServer">The game's own server runs, in memory, and the player is signed in. Each reply comes in the frame
    /// after its request.</param>
    /// <param name="withLessons">The pelican leads a new player, as in the game.</param>
    protected Scene(bool withServer = false, bool withLessons = false)
    {
        Host.Reset(1);
        // The hotel's maps are kept for the process, and tests change their rows.
        Game.Config.Hotel.HotelConfigManager.Instance.ClearMapConfigs();
        Log.Sink = (level, text) =>
        {
            if (level != LogLevel.Info)
                Lines.Add($"{level}: {text}");
        };
        GameProgram.Start(
            new GameOptions
            {
                EmptyStage = true,
                NoLessons = !withLessons,
                ReadsInStep = true,
                Meets = [],
                Server = withServer ? Servers.Open(null, inStep: true) : null,
            }
        );
        if (withServer)
            Host.Step(0.2f);
        Lines.Clear();
    }

    /// <summary>Warnings and errors since the start.</summary>
    protected List<string> Lines { get; } = [];

    /// <summary>Enters a level through its scene, as the button at home does; the player pays for it.</summary>
    /// <param name="index">Its place in the list of levels, from 0 on.</param>
    /// <param name="bet">How many times its price she stakes.</param>
    /// <param name="boosters">Those that she takes along.</param>
    protected static void EnterLevel(int index, int bet = 1, params List<int> boosters) =>
        SceneFsm.mInstance.ChangeScene(SceneType.CardPass, index, bet, boosters, new List<int>(), MapType.MapNormal);

    /// <summary>Two places are the same but for a hundredth.</summary>
    protected static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{actual} is not {expected}");

    /// <summary>Does steps of a script, a line each.</summary>
    protected static void Do(string steps)
    {
        foreach (var step in steps.Split('\n', StringSplitOptions.TrimEntries))
            Hand.Run(step);
    }
}
