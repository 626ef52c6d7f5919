using Engine;

namespace Game.Common;

/// <summary>Begins chains that belong to no window and outlive scenes.</summary>
public static class CoroutineChain
{
    private static Dispather? instance;

    public static Dispather Instance => instance ? instance : instance = new GameObject(nameof(CoroutineChain)).Add<Dispather>();

    /// <summary>An empty chain: <c>CoroutineChain.Start.Wait(3).Call(Knock)</c>.</summary>
    public static Chain Start => new(Instance);

    /// <summary>Ends every chain that was begun here.</summary>
    public static void StopAll() => instance?.StopRoutines();

    /// <summary>Owns the chains.</summary>
    public sealed class Dispather : Component;
}
