using Engine;

namespace Game.Common;

/// <summary>Stands in a tree for a component that code chooses, and is replaced by it when it wakes.</summary>
public class ComponentBridge : Component
{
    /// <summary>Adds the component that replaces it; null for none.</summary>
    protected virtual Component? AddTargetComponent() => null;

    protected sealed override void Awake()
    {
        // Switched off meanwhile, because a target that is to be off must not run even for a moment.
        var wasActive = Node.Active;
        Node.Active = false;
        AddTargetComponent()?.Enabled = Enabled;
        Destroy();
        Node.Active = wasActive;
    }
}
