using Engine;

namespace Game.UI;

/// <summary>Sits on the curtain of blossoms and passes its stages on.</summary>
public sealed class CutSceneSakura : Component
{
    private CutSceneCtrl? _mainCtrl;

    public void Init(CutSceneCtrl mainCtrl) => _mainCtrl = mainCtrl;

    public void OnStageEvent(CutSceneCtrl.StageIndex stage) => _mainCtrl?.OnStageEvent(stage);
}
