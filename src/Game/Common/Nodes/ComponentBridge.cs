using Engine;

namespace Game.Common;

/// <summary>Stands in a tree for a component that is chosen by code, and gives way to it as soon as it wakes.</summary>
public class ComponentBridge : Component
{
    /// <summary>Adds what takes its place; null for nothing.</summary>
    protected virtual Component? AddTargetComponent() => null;

    protected sealed override void Awake()
    {
        // Off meanwhile: a target that is to be switched off must not run for a moment.
        var wasActive = Node.Active;
        Node.Active = false;
        AddTargetComponent()?.Enabled = Enabled;
        Destroy();
        Node.Active = wasActive;
    }
}
