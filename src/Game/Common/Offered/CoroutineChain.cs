using Sdk.Core;

namespace Game.Common;

/// <summary>Begins chains that belong to no window and outlive scenes.</summary>
public static class CoroutineChain
{
    public static Dispather Instance => Dispather.Instance;

    /// <summary>An empty chain: <c>CoroutineChain.Start.Wait(3).Call(Knock)</c>.</summary>
    public static Chain Start => new(Instance);

    /// <summary>Ends every chain that was begun here.</summary>
    public static void StopAll() => Instance.StopRoutines();

    /// <summary>Owns the chains.</summary>
    public sealed class Dispather : Manager<Dispather>;
}
