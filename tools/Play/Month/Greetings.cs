using Engine.Platform;
using Game.Homecoming;

namespace Play.Month;

/// <summary>
/// Sees to it that a step at home gives once a day. One that forgets to note that its gift was taken gives it at every return, and
/// all else would look right.
/// </summary>
sealed class Greetings
{
    static readonly string[] MayGiveAgain =
    [
        "CheckDailyTask", // A reward for each task that she does.
        "CheckRoomReward", // One for each room that she finishes.
        "RewardSendCenter", // What a race owes her; two may end on a day.
    ];

    // The steps that gave her something today, with the return on which they did.
    readonly Dictionary<string, int> given = [];
    Day? day;
    int returns;
    string? step;

    /// <summary>She comes home.</summary>
    public void Begin(Day today)
    {
        if (day != today)
            given.Clear();
        day = today;
        step = null;
        returns++;
    }

    /// <summary>A window has opened by itself.</summary>
    public void Open(string window)
    {
        step = WorldCheckModel.Instance.Current;
        if (step is not null && given.TryGetValue(step, out var before) && before < returns && !MayGiveAgain.Contains(step))
            throw new ScriptException(
                $"the step '{step}' at home opens {window} again, although she has taken its gift today: "
                    + "is it marked as taken when it is given? (Gifts.Grant)"
            );
    }

    /// <summary>She has got something.</summary>
    public void Take()
    {
        if (step is not null && step == WorldCheckModel.Instance.Current)
            given.TryAdd(step, returns);
    }
}
