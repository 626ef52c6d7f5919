using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;

namespace Game.UI;

/// <summary>
/// Counts things that wait for the player, by dotted keys: "menu.mailbox" is the sum of all keys below it. Features set only the
/// lowest keys; nothing is saved.
/// </summary>
public sealed class RedPointCenter : Manager<RedPointCenter>
{
    /// <summary>All dots by their keys.</summary>
    public Dictionary<string, RedPointConfig> RedPointCfgs { get; } = [];

    /// <summary>Gives each portrait of the table its dot: at the start, once the table is read.</summary>
    public void Init()
    {
        foreach (var row in HotelConfigManager.Instance.PortaitConfigList)
        {
            var key = RedPointCfgModel.UserPortrait_ReminderPrefix + row.Id;
            if (!RedPointCfgs.ContainsKey(key))
                Register(key);
        }
        // The portraits count right behind the dot above them.
        foreach (var (index, dot) in RedPointCfgs.Values.OrderBy(RedPointCfgModel.PlaceOf).Index())
            dot.Index = index;
    }

    /// <summary>Sets one of the lowest keys; all above it follow.</summary>
    public void Set(string key, int value)
    {
        if (FindKey(key) is not { Leaf: true } leaf)
        {
            Log.Warning($"There is no red dot '{key}' to set");
            return;
        }
        if (leaf.Value == value)
            return;
        leaf.Value = value;
        // Announced at the end of the frame, when the dots above are right too: a listener may read any count here.
        StartRoutine(CommonUtils.EndOfFrameWork(() => Tell(leaf, value)));
        for (var dot = leaf.Parent; dot is not null; dot = dot.Parent)
        {
            var sum = dot.Children.Values.Sum(static child => child.Value);
            if (!dot.IsSumValue)
                sum = sum > 0 ? 1 : 0;
            if (dot.Value == sum)
                return;
            dot.Value = sum;
            Tell(dot, sum);
        }
    }

    /// <summary>The count of a key with all below it; 0 for an unknown one.</summary>
    public int Get(string key) => FindKey(key)?.Value ?? 0;

    /// <summary>The dot of a key; null when there is none, whatever the flag says.</summary>
    public RedPointConfig? FindKey(string key, bool created = false) => RedPointCfgs.GetValueOrDefault(key);

    protected override void InitImmediately() => Array.ForEach(RedPointCfgModel.Keys, Register);

    private static void Tell(RedPointConfig dot, int value) => EventDispatcher.Queue(new RedPointEvent(dot.Index, value));

    private void Register(string key)
    {
        var stop = key.LastIndexOf('.');
        var parent = stop < 0 ? null : RedPointCfgs[key[..stop]];
        var config = new RedPointConfig(key, RedPointCfgs.Count, parent);
        parent?.Children.Add(key, config);
        RedPointCfgs[key] = config;
    }
}
