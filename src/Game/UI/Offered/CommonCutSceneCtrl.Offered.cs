using Engine.Animation;
using Game.Frame;

namespace Game.UI;

public sealed partial class CommonCutSceneCtrl
{
    /// <summary>Removes both curtains; their callbacks are not called any more.</summary>
    public void Destory()
    {
        if (normal)
            normal.Node.Destroy();
        if (ship)
            ship.Node.Destroy();
        normal = null;
        ship = null;
    }

    public void OpenCutSceneWithPreload(CutSceneType cutSceneType, SceneType sceneType, params object[] changeSceneObjects) =>
        OpenCutSceneWithPreload(cutSceneType, sceneType, null, changeSceneObjects);

    public void OpenCutSceneWithPreload(SceneType sceneType, Action onChangeScene, params object[] changeSceneObjects) =>
        OpenCutSceneWithPreload(CutSceneType.Normal, sceneType, onChangeScene, changeSceneObjects);

    /// <summary>Changes the scene behind a curtain, with an action that runs once the curtain has begun to close.</summary>
    public void OpenCutSceneWithPreload(
        CutSceneType cutSceneType,
        SceneType sceneType,
        Action? onChangeScene,
        Action? onStartAction,
        params object[] changeSceneObjects
    )
    {
        OpenCutSceneWithPreload(cutSceneType, sceneType, onChangeScene, changeSceneObjects);
        onStartAction?.Invoke();
    }

    /// <summary>Opens either curtain. The one with the ship opens at once, and the delay comes before its callback.</summary>
    public void CloseCutScene(
        CutSceneType cutSceneType,
        float delayClose = 0,
        Action? onCloseComplete = null,
        Action? onStartAction = null
    )
    {
        if (cutSceneType == CutSceneType.Ship)
            CloseShipCutScene(() => Tweens.Delay(delayClose, () => onCloseComplete?.Invoke()));
        else
            CloseCutScene(delayClose, onCloseComplete);
        onStartAction?.Invoke();
    }
}
