using System.Collections;
using Engine;
using Game.Config;
using Game.Frame;
using Sdk.Assets;

namespace Game.Startup;

/// <summary>
/// Downloaded files may be complete and still not work with this program. If an exception occurs between loading them and the
/// first second at home, the game restarts with its own files. The next start tries them again.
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
        var atHome = 0f;
        // Waits until the tables have been read, even after an exception.
        while (Log.Exceptions == before || !scenes.ClientInited)
        {
            if (scenes.GetCurrSceneType() is SceneType.Loading or SceneType.Login)
                atHome = 0;
            if (atHome > SecondsAtHome)
                yield break;
            yield return null;
            atHome += Time.RealDelta;
        }
        if (MountedBundles.Instance.Names.Count == 0)
            yield break;
        Log.Warning("The start failed with the downloaded resources: the shipped ones hold for this run.");
        MountedBundles.Instance.SetAside();
        QZ7Utils.ForgetLevels();
        LoadingController.Restart();
    }
}
