using Game.Frame;

namespace Game.Debug;

/// <summary>All commands that the features bring, by their names, for the tabs that have an order of their own.</summary>
internal sealed class PluggedCommands
{
    private readonly Dictionary<string, DebugCfg> byName = [];

    public PluggedCommands()
    {
        foreach (var command in Sockets.Instance.DebugCommands.SelectMany(static plug => plug.Make()))
        {
            // A snapshot may have the name of a command, but must not take its place.
            if (command is not DebugCfgStorage)
                byName.TryAdd(command.Name, command);
        }
    }

    public DebugCfg Closes(string name) => byName[name] with { ClosesMenu = true };

    public DebugCfg Stays(string name) => byName[name] with { ClosesMenu = false };
}
