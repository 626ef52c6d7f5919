using Game.Frame;
using Sdk.Core;

namespace Game.UI;

/// <summary>The curtain of most scene changes: it closes, the scene changes, and the new scene's window takes it away.</summary>
public sealed partial class CommonCutSceneCtrl : Singletion<CommonCutSceneCtrl>
{
    private const string NormalPath = CardPassResPathConfig.CommonCutSceneAniResName;
    private const string ShipPath = CardPassResPathConfig.CommonCutSceneShipAniResName;

    private Curtain? normal;
    private Curtain? ship;

    public enum CutSceneType
    {
        Normal = 0,
        Ship = 1,
    }

    private Curtain NormalCurtain => Hung(ref normal, NormalPath);

    private Curtain ShipCurtain => Hung(ref ship, ShipPath);

    /// <summary>Hangs up both curtains ahead of their first use.</summary>
    public void Init()
    {
        if (!normal)
            normal = Curtain.Hang(NormalPath);
        if (!ship)
            ship = Curtain.Hang(ShipPath);
    }

    /// <summary>Loads the wave curtain's pictures: for windows from which the player is likely to leave the scene.</summary>
    public void Prepare() => NormalCurtain.Prepare();

    /// <summary>Changes the scene behind the wave curtain.</summary>
    public void OpenCutSceneWithPreload(SceneType sceneType, params object[]? changeSceneObjects) =>
        OpenCutSceneWithPreload(CutSceneType.Normal, sceneType, null, changeSceneObjects);

    /// <summary>Changes the scene behind a curtain, and loads the new one's windows while it closes.</summary>
    public void OpenCutSceneWithPreload(
        CutSceneType cutSceneType,
        SceneType sceneType,
        Action? onChangeScene = null,
        params object[]? changeSceneObjects
    )
    {
        if (cutSceneType == CutSceneType.Ship)
            ShipCurtain.Cover(Change, "sfx_Ship_HornWave", sceneType.ToString());
        else
            NormalCurtain.Cover(Change, "Solitaire_cutScreenIn", sceneType.ToString());
        SceneFsm.mInstance.PreloadScene(sceneType);

        void Change()
        {
            onChangeScene?.Invoke();
            SceneFsm.mInstance.ChangeScene(sceneType, changeSceneObjects);
        }
    }

    /// <summary>Closes the wave curtain; the callback runs when it covers the screen.</summary>
    public void OpenCutScene(Action? callBack) => NormalCurtain.Cover(callBack, "Solitaire_cutScreenIn");

    public void OpenShipCutScene(Action? callBack) => ShipCurtain.Cover(callBack, "sfx_Ship_HornWave");

    /// <summary>Opens the wave curtain: called by the new scene's window.</summary>
    public void CloseCutScene(float delayClose = 0, Action? callBack = null) => NormalCurtain.Open(delayClose, callBack);

    public void CloseShipCutScene(Action? callBack = null) => ShipCurtain.Open(0, callBack);

    /// <summary>True while the wave curtain is on the screen.</summary>
    public bool IsInCutScene() => normal is { Node.Active: true };

    private static Curtain Hung(ref Curtain? curtain, string path)
    {
        if (curtain)
            return curtain;
        // It was not loaded ahead and the player waits for it, so the time is measured.
        APTUtils.Instance.StartRecordingLoadingTime(new Annotation(Annotation.State.Invalid, Annotation.CutScene.Loadres));
        curtain = Curtain.Hang(path);
        APTUtils.Instance.StopRecordingLoadingTime();
        return curtain;
    }
}
