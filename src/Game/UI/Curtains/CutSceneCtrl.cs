using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Sdk.Core;

namespace Game.UI;

/// <summary>
/// The curtain of the hotel's world and of post cards: it opens by itself after a time. A scene whose window opens the curtain when
/// it is ready takes <see cref="CommonCutSceneCtrl"/>.
/// </summary>
public sealed class CutSceneCtrl : Singletion<CutSceneCtrl>
{
    public const string AssetPath = "Osk3UI/UILoading/Loading";
    public const string SakuraAssetPath = "UI/Osk3UI/UILoading/UILoading_Sakura";

    private readonly Dictionary<CutSceneType, Curtain> curtains = [];
    private Action<StageIndex>? _onAnimationEnd;
    private int _mapId;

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

    /// <summary>The hotel map on which the player is.</summary>
    public Func<int> CurMapId { get; set; } = static () => 0;

    /// <summary>
    /// Plays a curtain and reports its stages. There is one at a time: a caller whose curtain is replaced gets no more reports.
    /// The normal one shows two pictures of a hotel map; with -1 those of the current one, or once more the last ones while she is
    /// still at the same map. A negative stay counts as a positive one.
    /// </summary>
    public void Play(CutSceneType type, Action<StageIndex> onStage, float stayTime = 1, int mapId = -1)
    {
        if (!Enum.IsDefined(type))
            return;
        if (!curtains.TryGetValue(type, out var curtain) || !curtain)
        {
            var path = type switch
            {
                CutSceneType.Black => "UI/Osk3UI/UILoading/UILoading_Black",
                CutSceneType.Sakura => SakuraAssetPath,
                _ => "UI/" + AssetPath,
            };
            curtain = Curtain.Hang(path);
            curtain.OpeningSound = "";
            curtains[type] = curtain;
        }
        if (type == CutSceneType.Normal)
        {
            if (mapId != -1 || _mapId != CurMapId())
                ShowMap(curtain.Node, mapId == -1 ? CurMapId() : mapId);
            AudioManager.Instance.PauseAllMusic();
        }
        DropAll(but: curtain);
        _onAnimationEnd = onStage;
        curtain.Cover(
            () =>
            {
                OnStageEvent(StageIndex.CoverScreen);
                curtain.Open(
                    Math.Abs(stayTime),
                    onGone: () => OnStageEvent(StageIndex.End),
                    onLeaving: () => OnStageEvent(StageIndex.StartOpen)
                );
            },
            type == CutSceneType.Normal ? "sfx_ui_Change_scene" : ""
        );
    }

    /// <summary>Reports a stage to the caller of the last curtain. The end takes it off the screen, and nothing comes after it.</summary>
    public void OnStageEvent(StageIndex stage)
    {
        var tell = _onAnimationEnd;
        if (stage == StageIndex.End)
        {
            _onAnimationEnd = null;
            DropAll();
        }
        tell?.Invoke(stage);
    }

    private void DropAll(Curtain? but = null)
    {
        foreach (var curtain in curtains.Values)
            if (curtain && curtain != but)
                curtain.Drop();
    }

    // For a map without pictures of its own, the last ones stay.
    private void ShowMap(GameObject curtain, int mapId)
    {
        _mapId = CurMapId();
        for (var i = 1; i <= 2; i++)
        {
            var picture = $"Textures/UILoadingImages/Loading_map{mapId}_image_{i}";
            if (Resources.Has<Sprite>(picture))
                curtain.FindDeep($"Photo_Img0{i}")?.Get<Image>()?.Show(picture);
        }
    }
}
