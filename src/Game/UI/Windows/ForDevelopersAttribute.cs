namespace Game.UI;

/// <summary>A window that opens only with <c>--debug</c>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForDevelopersAttribute : Attribute;
