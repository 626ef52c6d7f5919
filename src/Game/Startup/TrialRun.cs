using System.Collections;
using Engine;
using Game.Config;
using Game.Frame;
using Sdk.Assets;

namespace Game.Startup;

/// <summary>
/// Downloads can be whole and well-formed and still not fit this program. If anything throws between their mounting and the first
/// second at home, the game starts over with what it came with. The next start tries them again.
/// </summary>
internal static class TrialRun
{
    private const float SecondsAtHome = 1;

    public static void Begin()
    {
        if (MountedBundles.Instance.Names.Count > 0)
            CoroutineManager.Instance.StartCoroutine(Watch(Log.Exceptions));
    }

    private static IEnumerator Watch(int before)
    {
        var scenes = SceneFsm.mInstance;
        // Tables that are being read are read to their end.
        for (var atHome = 0f; Log.Exceptions == before || !scenes.ClientInited; atHome += Time.RealDelta)
        {
            if (scenes.GetCurrSceneType() is SceneType.Loading or SceneType.Login)
                atHome = 0;
            if (atHome > SecondsAtHome)
                yield break;
            yield return null;
        }
        if (MountedBundles.Instance.Names.Count == 0)
            yield break;
        Log.Warning("The start failed with the downloaded resources: the shipped ones hold for this run.");
        MountedBundles.Instance.SetAside();
        QZ7Utils.ForgetLevels();
        LoadingController.Restart();
    }
}
