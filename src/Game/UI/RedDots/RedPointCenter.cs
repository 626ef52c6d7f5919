using Engine;
using Game.Frame;
using Sdk.Core;

namespace Game.UI;

/// <summary>
/// Numbers of things that wait for the player, by dotted keys: "menu.mailbox" counts all that waits below it. Features set
/// the ends of the branches; nothing is saved.
/// </summary>
public sealed class RedPointCenter : Singletion<RedPointCenter>
{
    private readonly Dictionary<string, RedPointConfig> RedPointCfgs = [];

    public RedPointCenter() => Array.ForEach(RedPointCfgModel.Keys, key => Register(key));

    /// <summary>Sets the end of a branch; all above it follow.</summary>
    public void Set(string key, int value)
    {
        if (FindKey(key) is not { Leaf: true } leaf)
        {
            Log.Warning($"There is no red dot '{key}' to set");
            return;
        }
        for (var dot = leaf; dot is not null; dot = dot.Parent)
        {
            if (dot != leaf)
                value = dot.Children.Sum(static child => child.Value);
            if (dot != leaf && !dot.IsSumValue)
                value = Math.Min(value, 1);
            if (dot.Value == value)
                return;
            dot.Value = value;
            EventDispatcher.Instance.DispatchEvent(new RedPointEvent(dot.Index, value));
        }
    }

    /// <summary>What waits at the key and below it; 0 for an unknown one.</summary>
    public int Get(string key) => FindKey(key)?.Value ?? 0;

    /// <summary>The dot of a key; null when there is none.</summary>
    public RedPointConfig? FindKey(string key) => RedPointCfgs.GetValueOrDefault(key) ?? (IsPortrait(key) ? Register(key) : null);

    // Portraits come with their table; each gets its dot when somebody first asks for it.
    private static bool IsPortrait(string key) =>
        key.StartsWith(RedPointCfgModel.UserPortrait_ReminderPrefix, StringComparison.Ordinal)
        && int.TryParse(key.AsSpan(RedPointCfgModel.UserPortrait_ReminderPrefix.Length), out _);

    private RedPointConfig Register(string key)
    {
        var dot = key.LastIndexOf('.');
        var config = new RedPointConfig(key, RedPointCfgs.Count, dot < 0 ? null : RedPointCfgs[key[..dot]]);
        config.Parent?.Children.Add(config);
        return RedPointCfgs[key] = config;
    }
}
