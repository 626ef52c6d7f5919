namespace Game.UI;

/// <summary>A window that does not open without <c>--debug</c>, whoever asks for its path.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForDevelopersAttribute : Attribute;
