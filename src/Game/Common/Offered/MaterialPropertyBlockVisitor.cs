using Engine;

namespace Game.Common;

/// <summary>One shared set of named colours. Fill it and pass it on at once, because the next reader gets it empty.</summary>
public static class MaterialPropertyBlockVisitor
{
    /// <summary>Emptied each time it is read.</summary>
    public static Dictionary<string, Color> Instance
    {
        get
        {
            field.Clear();
            return field;
        }
    } = [];
}
