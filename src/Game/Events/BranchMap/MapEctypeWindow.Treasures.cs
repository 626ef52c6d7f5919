using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Story;
using Game.UI;
using Game.Wallet;

namespace Game.Events.BranchMap;

// The treasures beside the trail. One that a win has found is granted as the map opens; the rest is animation.
public sealed partial class MapEctypeWindow
{
    // Seconds from the opening of the map: open the treasure, and at the latest show its rewards, even if the clip has not ended.
    private const float OpenAfter = 2;
    private const float ShowAtLatest = 8;

    private const float TipLock = 0.35f;

    private readonly Dictionary<string, GameObject> sGamePrefabDict = [];

    // Rewards that are granted but were not shown yet.
    private List<string>? treasure;
    private bool isTreasureHidden;

    private int JustWon => MapEctypeModle.WonBefore(curOpenPassId);

    /// <summary>Triggers the animation only from the state in which it begins.</summary>
    private static void SetSGameBtnState(GameObject box, SGameOpenState state)
    {
        var animator = box.Get<Animator>()!;
        var from = state == SGameOpenState.OpenToComplete ? "TreasureEnterOpen" : "TreasureEnterNormal";
        if (animator.Current == from)
            animator.Trigger(state.ToString().ToLowerInvariant());
    }

    private void SetUpBoxes(GameObject panel)
    {
        foreach (var box in panel.Children)
        {
            sGamePrefabDict[box.Name] = box;
            box.Get<Animator>()!.Play("TreasureEnterNormal");
            BindClick(box.Name, () => OnRewardTipsBtn(box), "", panel);
        }
        // The treasure of the last win is still closed: it opens while the player looks on.
        var lastWon = Model.GetCurMapEctypeCompletePassIdByCurRunningPassId();
        for (var passId = tableMapEctypeConfig!.PassInitId; passId <= lastWon; passId++)
            if (passId != JustWon)
                SetBoxes(passId, SGameOpenState.Complete);
    }

    /// <summary>The treasures of a level, if it is won.</summary>
    private List<GameObject> BoxesOf(int passId) =>
        branch.Util.CheckIsCompletePassId(passId) && MapEctypeModle.GetCardPassDataByPassId(passId) is { } pass
            ? [.. pass.OpenSGamePrefabs.Select(sGamePrefabDict.GetValueOrDefault).OfType<GameObject>()]
            : [];

    private void SetBoxes(int passId, SGameOpenState state) => BoxesOf(passId).ForEach(box => SetSGameBtnState(box, state));

    /// <summary>False when the last win found none.</summary>
    private bool BeginTreasure()
    {
        isTreasureHidden = BoxesOf(JustWon).Count > 0;
        // The start button is grey until it takes taps again.
        GetItem<Button>(StartBtn).Interactable = !isTreasureHidden;
        if (!isTreasureHidden)
            return false;
        treasure = FoundTreasure.Grant();
        SetPassBtnClickState(true);
        StartRoutine(Open());
        return true;

        IEnumerator Open()
        {
            yield return Wait.Seconds(OpenAfter);
            SetBoxes(JustWon, SGameOpenState.NormalToOpen);
            yield return Wait.Seconds(ShowAtLatest - OpenAfter);
            OpenMapTreasureBox();
        }
    }

    private void OnMapPrefabChangeStateComplete(string state)
    {
        if (state == "PlaySlotsNormalToOpen")
            AudioManager.Instance.PlaySound("sfx_ui_Seclevel_Open_Box");
        else if (state == "SlotsNormalToOpen")
            OpenMapTreasureBox();
    }

    private void OpenMapTreasureBox()
    {
        if (treasure is not { } rewards)
            return;
        treasure = null;
        if (rewards.Count > 0)
            FoundTreasure.Show(rewards, Confirmed);
        else
            Confirmed();

        void Confirmed()
        {
            if (!mapTree)
                return;
            isTreasureHidden = false;
            CardPlayerModle.Instance.ShowCoins();
            RefreshEnterCostShow();
            OnTreasureGameEnd(JustWon);
            StartRoutine(GoOn());
        }

        IEnumerator GoOn()
        {
            // The rewards do not fly across a scene.
            if (DialogueModel.Instance.HasNewScene(FirstEnterMap, SceneAfterWin(curOpenPassId)))
                yield return Wait.Until(static () => !EffectManager.Instance.IsFlying);
            GetItem<Button>(StartBtn).Interactable = true;
            UnlockClickState();
            CheckTriggerDialogue(curOpenPassId);
        }
    }

    private void OnTreasureGameEnd(int passId)
    {
        SetBoxes(passId, SGameOpenState.OpenToComplete);
        SetScorllViewToTargePos(0.5f);
    }

    private void OnRewardTipsBtn(GameObject box)
    {
        if (IsBusy || Model.GetMapTreasureConfigByName(box.Name) is not { } row)
            return;
        SetPassBtnClickState(true);
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        TipBoxItemsController.ShowTip(
            "",
            Reward.Parse(row.RewardItems).ConvertAll(TipBoxItemsController.TipBoxItemInfo.Of),
            box,
            TipBoxItemsController.TipBoxItemDir.Down,
            new Vector2(0, 110)
        );
        StartRoutine(CommonUtils.DelayWork(TipLock, UnlockClickState));
    }
}
