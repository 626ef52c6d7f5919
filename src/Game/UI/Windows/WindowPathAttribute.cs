namespace Game.UI;

/// <summary>
/// Names the tree of a window whose class is not called like the last part of its path. A * stands for the number of an event, as
/// in "SeasonMap*/SeasonPanel".
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class WindowPathAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
