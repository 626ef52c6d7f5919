using Engine.Platform;
using Game.Homecoming;

namespace Play.Month;

/// <summary>
/// Checks that each step at home gives something only once a day. A step that forgets that its gift was taken would give it at
/// every return, and nothing else would show it.
/// </summary>
internal sealed class Greetings
{
    private static readonly string[] MayGiveAgain =
    [
        "CheckDailyTask", // A reward for each task that she does.
        "CheckRoomReward", // One for each room that she finishes.
        "RewardSendCenter", // What a race owes her; two may end on a day.
    ];

    // The steps that gave her something today, with the return on which they did.
    private readonly Dictionary<string, int> given = [];
    private Day? day;
    private int returns;
    private string? step;

    /// <summary>Called when the player comes home.</summary>
    public void Begin(Day today)
    {
        if (day != today)
            given.Clear();
        day = today;
        step = null;
        returns++;
    }

    /// <summary>Called when a window has opened by itself.</summary>
    public void Open(string window)
    {
        step = WorldCheckModel.Instance.Current;
        if (step is not null && given.TryGetValue(step, out var before) && before < returns && !MayGiveAgain.Contains(step))
            throw new ScriptException(
                $"the step '{step}' at home opens {window} again, although she has taken its gift today: "
                    + "is it marked as taken when it is given? (Gifts.Grant)"
            );
    }

    /// <summary>Called when the player has received something.</summary>
    public void Take()
    {
        if (step is not null && step == WorldCheckModel.Instance.Current)
            given.TryAdd(step, returns);
    }
}
