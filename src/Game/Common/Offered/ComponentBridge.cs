using Engine;

namespace Game.Common;

/// <summary>Stands in a tree for a component that code chooses, and is replaced by it when it wakes.</summary>
public class ComponentBridge : Component
{
    /// <summary>Adds the component that replaces it; null for none.</summary>
    protected virtual Component? AddTargetComponent() => null;

    protected sealed override void Awake()
    {
        // Switched off meanwhile, because a target that is to be off must not run even for a moment. All bridges of the node give
        // way together, so that their targets find each other when they begin to run.
        var wasActive = Node.Active;
        Node.Active = false;
        foreach (var component in Node.Components)
        {
            if (component is not ComponentBridge bridge)
                continue;
            bridge.AddTargetComponent()?.Enabled = bridge.Enabled;
            bridge.Destroy();
        }
        Node.Active = wasActive;
    }
}
