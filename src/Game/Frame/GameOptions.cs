using Engine.Data;
using Sdk.Network;

namespace Game.Frame;

/// <summary>How a run of the game begins.</summary>
public sealed record GameOptions
{
    /// <summary>The options of this run.</summary>
    public static GameOptions Current { get; internal set; } = new();

    /// <summary>The opened folder with everything the player owns; without one, nothing outlives the run.</summary>
    public UserFolder? Folder { get; init; }

    /// <summary>The way to the game server; without one the game plays offline.</summary>
    public ServerLink? Server { get; init; }

    /// <summary>
    /// The way to the server of bundles; without one, or an address in the settings, all comes from the resources folder.
    /// </summary>
    public ServerLink? Resources { get; init; }

    /// <summary>The address by which the game was opened; empty for none.</summary>
    public string Link { get; init; } = "";

    /// <summary>Shows the tools for developers and obeys their keys.</summary>
    public bool Debug { get; init; }

    /// <summary>Switches all lessons off: for tests and tools that are about something else.</summary>
    public bool NoLessons { get; init; }

    /// <summary>
    /// Names the only steps at home, among those that features add (such as a new gift), that run; null for all, as in the game.
    /// So tests and scripts about something else still pass when a step is added.
    /// </summary>
    public IReadOnlyCollection<string>? Meets { get; init; }

    /// <summary>Begins in this card or hotel level, by id or by the name of a sample; empty begins as always.</summary>
    public string Level { get; init; } = "";

    /// <summary>
    /// The first frames wait until the tables are read. Without a window frames run so fast that minutes of game time would pass
    /// meanwhile.
    /// </summary>
    public bool ReadsInStep { get; init; }

    /// <summary>Starts the services but no scene: for tests and tools that show one window.</summary>
    public bool EmptyStage { get; init; }
}
