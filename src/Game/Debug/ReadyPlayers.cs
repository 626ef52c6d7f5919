using Game.Frame;

namespace Game.Debug;

/// <summary>
/// Ready-made players to start with. Each feature makes its part with its own models, so these saves are as valid as played ones.
/// </summary>
public static class ReadyPlayers
{
    public static IReadOnlyList<ReadyPlayer> All { get; } =
    [
        new("new", Level: 1, Days: 0),
        new("day2", Level: 25, Days: 1),
        new("week2", Level: 200, Days: 10),
        new("veteran", Level: 500, Days: 40),
    ];

    public static ReadyPlayer? Find(string name) => All.FirstOrDefault(player => player.Name == name);

    /// <summary>Turns a new game, after its start steps, into this player's.</summary>
    public static void Become(ReadyPlayer player)
    {
        if (player.IsNew)
            return;
        foreach (var share in Sockets.Instance.Pasts)
            share(player);
    }
}
