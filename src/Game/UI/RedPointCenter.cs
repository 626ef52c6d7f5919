using Engine;
using Game.App;
using Sdk.Core;

namespace Game.UI;

/// <summary>
/// Numbers of things that wait for the player, by dotted keys: "menu.mailbox" counts all that wait below it. Features set
/// the ends of the branches; nothing is saved.
/// </summary>
public sealed class RedPointCenter : Singletion<RedPointCenter>
{
    /// <summary>Each portrait has its own key: this and its id.</summary>
    public const string UserPortrait_ReminderPrefix = "menu.set.profile.head";

    private static readonly string[] Keys =
    [
        "menu.dailybonus", "menu.mailbox.system", "menu.mailbox.friend", "menu.fbbind", "reputation", "menu.set.contact_us",
        "mailbox.system", "mailbox.friend", "mapreward", "MarchCooking2022Activity",
    ];

    private readonly Dictionary<string, int> values = [];

    public void Set(string key, int value)
    {
        if (!Keys.Contains(key) && !key.StartsWith(UserPortrait_ReminderPrefix, StringComparison.Ordinal))
        {
            Log.Warning($"There is no red dot '{key}' to set");
            return;
        }
        if (values.GetValueOrDefault(key) == value) return;
        values[key] = value;
        EventDispatcher.Instance.DispatchEvent(new RedPointEvent(key, value));
    }

    /// <summary>The sum of everything at the key and below it.</summary>
    public int Get(string key)
    {
        var sum = 0;
        foreach (var (each, value) in values)
            if (IsAtOrBelow(each, key)) sum += value;
        return sum;
    }

    internal static bool IsAtOrBelow(string key, string above) =>
        key.StartsWith(above, StringComparison.Ordinal) && (key.Length == above.Length || key[above.Length] == '.');
}
