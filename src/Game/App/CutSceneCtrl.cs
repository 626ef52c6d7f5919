using System.Collections;
using Engine;
using Sdk.Core;

namespace Game.App;

/// <summary>Closes a curtain over the screen, waits while the game changes what lies beneath, and opens it again.</summary>
public sealed class CutSceneCtrl : Manager<CutSceneCtrl>
{
    private Action<StageIndex>? _onAnimationEnd;

    public enum CutSceneType
    {
        Normal = 0,
        Black = 1,
        Sakura = 2,
    }

    public enum StageIndex
    {
        CoverScreen = 0,
        StartOpen = 1,
        End = 2,
    }

    /// <summary>Plays a curtain; a second one replaces the first and its callback.</summary>
    public void Play(CutSceneType type, Action<StageIndex> onStage, float stayTime, int mapId = -1)
    {
        StopRoutines();
        _onAnimationEnd = onStage;
        StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Wait.Seconds(0.5f);
            OnStageEvent(StageIndex.CoverScreen);
            yield return Wait.Seconds(Math.Abs(stayTime));
            OnStageEvent(StageIndex.StartOpen);
            yield return Wait.Seconds(0.5f);
            OnStageEvent(StageIndex.End);
        }
    }

    private void OnStageEvent(StageIndex stage)
    {
        var tell = _onAnimationEnd;
        if (stage == StageIndex.End) _onAnimationEnd = null;
        tell?.Invoke(stage);
    }
}
