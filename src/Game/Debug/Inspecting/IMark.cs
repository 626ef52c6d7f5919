namespace Game.Debug;

/// <summary>An attribute that chooses a member's visualizer, whatever its type.</summary>
public interface IMark;

/// <summary>The member holds seconds since 1970.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UnixTimestampAttribute : Attribute, IMark;
