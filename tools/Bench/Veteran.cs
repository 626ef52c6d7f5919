/*
 * Starts a game on a new temporary folder, turns its player into the sample called veteran and
 * ends it; Dispose deletes the folder.
 */
using Engine;
using Engine.Data;
using Game.App;
using Game.Debug;
using Game.Frame;

namespace Bench;

/// <summary>A folder with the save of the player who has come farthest.</summary>
public sealed class Veteran : IDisposable
{
    public Veteran()
    {
        using var user = UserFolder.TryOpen(Folder, out _);
        Host.Reset(1);
        GameProgram.Start(new GameOptions { Folder = user, EmptyStage = true });
        Host.Frame(0);
        ReadyPlayers.Become(ReadyPlayers.Find("veteran")!);
        Host.End();
        Preferences.Flush();
        Host.Reset();
    }

    /// <summary>
    /// Initialisers run before the constructor's body, so the directory exists when TryOpen gets
    /// it.
    /// </summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("bench").FullName;

    public void Dispose() => Directory.Delete(Folder, true);
}
