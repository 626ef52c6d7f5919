using Engine.Data;
using Game.Frame;

namespace Game.Events.Activity;

/// <summary>
/// Gives a ready-made player her progress in the events. She is made before the server has said which events run, so this waits
/// for its first answer.
/// </summary>
internal static class EventPasts
{
    private const string Key = "ActivityReadyPlayer";

    public static void Promise(ReadyPlayer player) => Preferences.SetString(Key, $"{player.Name} {player.Level} {player.Days}");

    public static void CatchUp()
    {
        if (Preferences.GetString(Key).Split(' ') is not [var name, var level, var days])
            return;
        Preferences.SetString(Key, "");
        var player = new ReadyPlayer(name, DebugCfg.Number(level), DebugCfg.Number(days));
        foreach (var plug in Sockets.Instance.Plugged<EventPlug>())
            if (plug.Model().IsActivityActive())
                plug.Past?.Invoke(player);
    }
}
