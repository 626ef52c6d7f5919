using Engine;

namespace Game.Common;

/// <summary>Begins chains on a component.</summary>
public static class ComponentExtend
{
    /// <summary>An empty chain that ends with the component: <c>this.StartChain().Wait(0.8f).Call(Open)</c>.</summary>
    public static Chain StartChain(this Component component) => new(component);
}
