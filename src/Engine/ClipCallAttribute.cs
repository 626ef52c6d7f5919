namespace Engine;

/// <summary>Lets the events of clips call this method. No other is within their reach: a tree may have been downloaded.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ClipCallAttribute : Attribute;
