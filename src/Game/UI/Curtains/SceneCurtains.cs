using Game.Frame;

namespace Game.UI;

/// <summary>Changes of scene that the player does not see happen.</summary>
public static class SceneCurtains
{
    /// <summary>
    /// Switches while a curtain with pictures of a hotel map (-1: the player's own) covers the screen for a second.
    /// </summary>
    public static void ChangeSceneWithEffect(
        this SceneFsm scenes,
        SceneType type,
        Action? onCover = null,
        Action? onEnd = null,
        int mapId = -1,
        CutSceneCtrl.CutSceneType curtain = CutSceneCtrl.CutSceneType.Normal,
        params object[]? args
    )
    {
        if (scenes.CanEnter(type))
            CutSceneCtrl.Instance.Play(curtain, OnStage, stayTime: 1, mapId);

        void OnStage(CutSceneCtrl.StageIndex stage)
        {
            switch (stage)
            {
                case CutSceneCtrl.StageIndex.CoverScreen:
                    onCover?.Invoke();
                    scenes.StartRoutine(scenes.Switch(type, args));
                    break;
                case CutSceneCtrl.StageIndex.StartOpen:
                    EventDispatcher.Queue(EventEnum.OnTransSceneEffectStartOpen, type);
                    break;
                case CutSceneCtrl.StageIndex.End:
                    onEnd?.Invoke();
                    EventDispatcher.Queue(EventEnum.OnTransSceneEffectEnd, type);
                    break;
            }
        }
    }
}
