using Engine;

namespace Game.UI;

/// <summary>For a curtain of blossoms whose clips tell its stages: sits on it and passes them on.</summary>
public sealed class CutSceneSakura : Component
{
    private CutSceneCtrl? _mainCtrl;

    public void Init(CutSceneCtrl mainCtrl) => _mainCtrl = mainCtrl;

    public void OnStageEvent(CutSceneCtrl.StageIndex stage) => _mainCtrl?.OnStageEvent(stage);
}
