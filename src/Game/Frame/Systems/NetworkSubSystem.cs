using System.Collections;
using Engine;
using Sdk.Assets;
using Sdk.Network;

namespace Game.Frame;

/// <summary>Connects the game to its server, and knows whether this run has ever been online.</summary>
public sealed class NetworkSubSystem : GlobalSystem<NetworkSubSystem>, IInitable
{
    private const float updateInterval = 3;

    /// <summary>
    /// Once true it stays so. After a start without a network it becomes true when the server's list of files has been loaded.
    /// </summary>
    public bool UseNetwork { get; private set; }

    public void Init()
    {
        APIManager.Instance.Connect(GameOptions.Current.Server);
        UseNetwork = APIManager.Instance.HasNetwork;
        if (!UseNetwork && GameOptions.Current.Server is not null)
            CoroutineManager.Instance.StartCoroutine(WaitForNetwork());
    }

    public void Release() { }

    private IEnumerator WaitForNetwork()
    {
        do yield return Wait.Seconds(updateInterval);
        while (!APIManager.Instance.HasNetwork);
        VersionManager.Instance.LoadVersionFile(loaded => UseNetwork = loaded);
    }
}
