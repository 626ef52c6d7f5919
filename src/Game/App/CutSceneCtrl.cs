using Game.Common;
using Game.UI;
using Sdk.Core;

namespace Game.App;

/// <summary>Closes a curtain over the screen, waits while the game changes what lies beneath, and opens it again.</summary>
public sealed class CutSceneCtrl : Singletion<CutSceneCtrl>
{
    private readonly Dictionary<CutSceneType, Curtain> curtains = [];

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

    /// <summary>Plays a curtain and tells its stages; a second one of the kind replaces the first and its callback.</summary>
    public void Play(CutSceneType type, Action<StageIndex> onStage, float stayTime = 1)
    {
        if (!curtains.TryGetValue(type, out var curtain) || !curtain) curtains[type] = curtain = Curtain.Hang(type switch
        {
            CutSceneType.Black => "Osk3UI/UILoading/UILoading_Black",
            CutSceneType.Sakura => "Osk3UI/UILoading/UILoading_Sakura",
            _ => "CardPassUI/CardPassEffects/Cutscene_Ani",
        });
        if (type == CutSceneType.Normal) AudioManager.Instance.PauseAllMusic();
        curtain.Cover(() =>
        {
            onStage(StageIndex.CoverScreen);
            curtain.Open(Math.Abs(stayTime), () => onStage(StageIndex.End), () => onStage(StageIndex.StartOpen));
        }, type == CutSceneType.Normal ? "sfx_ui_Change_scene" : "");
    }
}
