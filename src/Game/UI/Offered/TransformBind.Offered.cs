using Engine;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class TransformBind
{
    /// <summary>Fills the marked fields. One that cannot be filled is logged and left as it is.</summary>
    public static void AutoBind(UIWindow window)
    {
        foreach (var (field, at) in BuildCache(window.GetType()))
        {
            var name = $"{field.DeclaringType}.{field.Name}";
            if (!field.FieldType.IsAssignableTo(typeof(Component)))
                Log.Warning($"{name} is no component and cannot be bound");
            else if (window.Node.TryFind(at) is not { } node)
                Log.Error($"{name}: there is no node '{at}'");
            else if (node.Components.FirstOrDefault(field.FieldType.IsInstanceOfType) is { } found)
                field.SetValue(window, found);
            else
                Log.Error($"{name}: '{at}' has no {field.FieldType.Name}");
        }
    }
}
