using Engine;

namespace Game.Common;

/// <summary>One set of named colours for everybody: fill it and hand it on at once.</summary>
public static class MaterialPropertyBlockVisitor
{
    /// <summary>Empty at each reading.</summary>
    public static Dictionary<string, Color> Instance
    {
        get
        {
            field.Clear();
            return field;
        }
    } = [];
}
