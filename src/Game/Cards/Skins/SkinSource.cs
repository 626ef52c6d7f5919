using Engine;
using Engine.Drawing;
using Game.Config.General;
using Game.Frame;
using Game.Rooms;
using Sdk.Assets;

namespace Game.Cards.Skins;

/// <summary>Where the pictures of skins come from: with the game, or in a bundle of their own from the resource server.</summary>
public class SkinSource
{
    /// <summary>The bundle of the skin's folder, if the server has a newer one.</summary>
    public static List<LevelResVisiter.FileInfo> Missing(CardSkin skin) =>
        LevelResVisiter.Missing(
            AssetBundleEnum.CardSkinRes,
            [AssetBundle.KeyOf("sprites/" + LevelResVisiter.AbName(skin.ResId))]
        );

    public virtual bool Has(CardSkin skin) => Resources.Has<Sprite>(skin.ResId);

    /// <summary>Calls back once, with whether the pictures have arrived.</summary>
    public virtual void Fetch(CardSkin skin, Action<bool> done)
    {
        if (ResourceServer.Instance.IsSet)
            CoroutineManager.Instance.StartCoroutine(
                DownloadUtils.DownloadRes(new Ending(() => done(Has(skin))), () => Missing(skin))
            );
        else
            done(false);
    }

    private sealed class Ending(Action ended) : DownloadingListener
    {
        public void OnDownloadResFailed() => ended();

        public void OnDownloadFinished() => ended();
    }
}
