namespace Game.UI;

/// <summary>One red dot in the tree. Only the lowest ones are set; every other one follows those below it.</summary>
public sealed class RedPointConfig(string key, int index, RedPointConfig? parent)
{
    /// <summary>The whole dotted key.</summary>
    public string Key { get; } = key;

    /// <summary>Names the dot in events.</summary>
    public int Index { get; internal set; } = index;

    public RedPointConfig? Parent { get; } = parent;

    /// <summary>The dots directly below, by their whole keys.</summary>
    public Dictionary<string, RedPointConfig> Children { get; } = [];

    public bool Leaf => Children.Count == 0;

    /// <summary>False: 1 while anything waits below, however much. None of the game's own dots is so.</summary>
    public bool IsSumValue { get; set; } = true;

    /// <summary>0 shows no dot.</summary>
    public int Value { get; internal set; }
}
