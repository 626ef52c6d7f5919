using Engine;
using Engine.Drawing;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.LevelMap;

/// <summary>The way onto the level map, and back to it from a level that was begun there.</summary>
public sealed partial class CardPassMapCtrl : Singletion<CardPassMapCtrl>
{
    private readonly EventListeners events = new();

    /// <summary>True when the player has asked to play the last level again: it is offered at once.</summary>
    internal bool wantsAgain { get; private set; }

    /// <summary>The level that the player has just won, new or not, until the map has reported it to the lessons.</summary>
    internal int lastTimeSuccessPassId { get; set; }

    private static CardPassMapModle Model => CardPassMapModle.Instance;

    /// <summary>Opens the maps up to the player's level.</summary>
    public void Init()
    {
        Model.OpenUpTo(CardPassModle.Instance.CurrentId);
        Model.Init();
        DogModel.Instance.Init();
        events.RemoveAll();
        events.Add(EventEnum.CardPass_EnterCardPass, _ => OnEnterCardPass());
        events.Add(EventEnum.CardPass_WinSettleReplay, _ => wantsAgain = true);
        events.Add(EventEnum.CardPass_LoseSettleRetry, _ => wantsAgain = true);
    }

    /// <summary>Frees the map's pictures.</summary>
    public void Destory()
    {
        foreach (var sprite in Sprites.Like("level-map/"))
            sprite.Release();
    }

    public void Enter() =>
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.CardPassMap, Init);

    /// <summary>Returns to the current map first, because wins at home belong to it.</summary>
    public void Exit() =>
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.Home, Model.Init);

    /// <summary>Shows the current map, and closes what was open.</summary>
    /// <param name="enterPassId">The level to go on with; 0 for none.</param>
    /// <param name="wonPassId">The level whose first win has just moved the player on: its plants are shown growing.</param>
    internal static void Show(int enterPassId = 0, int wonPassId = 0)
    {
        UIManager.Instance.CloseAllOpenWindows(false);
        OpenMap(Model.GetCardPassMapConfigByMapId(Model.GetCurPassMapId), enterPassId, wonPassId);
    }

    /// <summary>A new copy of a map's picture, as the table of maps names it; null when there is none.</summary>
    public GameObject? GetCardPassPrefabByResName(string name, GameObject? parent = null) =>
        UIRoot.LoadPrefab("CardPassMapUI/Prefabs/" + name) is { } tree
            ? GameObject.Instantiate(tree, parent ?? UIRoot.Instance.MapRoot)
            : null;

    public void CloseMapWindow(bool isDestory) => UIManager.Instance.CloseWindow(CardPassMapWindow.Path, isDestory);

    private static void OpenMap(MapConfig? mapConfig, int enterPassId, int wonPassId = 0) =>
        UIManager.Instance.OpenWindow<CardPassMapWindow>(
            CardPassMapWindow.Path,
            UIWindowType.Fixed,
            mapConfig!,
            enterPassId,
            wonPassId
        );

    // A level that was started at home also leads back there.
    private void OnEnterCardPass()
    {
        wantsAgain = false;
        if (SceneFsm.mInstance.GetPreSceneType() == SceneType.CardPassMap)
            CardPassCtrl.Instance.WaysOut[MapType.MapNormal] = QuitCardPass;
        else
            CardPassCtrl.Instance.WaysOut.Remove(MapType.MapNormal);
    }

    // The same way out for all, whether or not the player has watched a video.
    private void QuitCardPass(int passId, bool isSuccess, bool isPlayRV) =>
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            SceneType.CardPassMap,
            null,
            wantsAgain ? passId : 0,
            isSuccess ? passId : 0,
            isSuccess && SolitaireClientManager.Instance.IsPassLevel
        );
}
