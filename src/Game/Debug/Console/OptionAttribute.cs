namespace Game.Debug;

/// <summary>Puts a method of <see cref="DebugOptions"/> into the console as a button, a property as a field.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class OptionAttribute(string category, string label) : Attribute
{
    public string Category => category;

    public string Label => label;

    /// <summary>The lowest stands first in its category.</summary>
    public int Sort { get; init; }

    /// <summary>A number stays between these. No option has limits or steps so far.</summary>
    public double Min { get; init; } = double.MinValue;

    public double Max { get; init; } = double.MaxValue;

    /// <summary>Gives a number two buttons, which change it by this much.</summary>
    public double Increment { get; init; }

    /// <summary>Whether the console closes, because the option shows something.</summary>
    public bool Closes { get; init; }
}
