/*
 * Places a chest on the bar of points and shows it closed or open. UIRankProgress creates the
 * cells through Create, and runs ShowReward after the stage has been claimed, so this code only
 * displays the reward. The bar waits for ShowReward to end before it runs on.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Race;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>A chest on the bar of points. A tap shows its rewards.</summary>
public sealed partial class UIRankRewardCell : Component
{
    private const float OpensAfter = 0.6f;
    private const float RewardAfter = 1.2f;

    private RankReward config = null!;

    public RankRewardState State { get; private set; }

    public static UIRankRewardCell Create(
        GameObject parent,
        RankRewardState state,
        RankReward rewardConfig,
        int index,
        int lastBigRewardGoals
    )
    {
        var cell = CookingLook.Reuse<UIRankRewardCell>("TreasureEnterBtn01", parent, index);
        var goal = CookingModel.GoalOf(rewardConfig);
        // Must be set before SetCellState, which picks the chest's picture from it.
        cell.config = rewardConfig;
        // Uses the same square root as the bar, measured from the parent's middle: a goal of 25
        // with a top goal of 100 gives 0.5 - 0.5 = 0, the centre.
        cell.Node.Position = new Vector2(parent.Size.X * (UIRankProgress.ShareOf(goal, lastBigRewardGoals) - 0.5f), 0);
        cell.Node.Find<Label>("Text")!.Text = $"{goal}";
        cell.Get<Button>()!.OnClick(cell.ShowTip);
        cell.SetCellState(state);
        return cell;
    }

    /// <summary>Opens the chest and shows what was granted; ends when the player has confirmed.</summary>
    public IEnumerator ShowReward()
    {
        Get<Animator>()!.Play("normaltoopen");
        AudioManager.Instance.PlaySound("sfx_ui_Seclevel_Open_Box");
        yield return Wait.Seconds(OpensAfter);
        // The picture changes only after the opening animation has had 0.6 seconds.
        SetCellState(RankRewardState.Claimed);
        Node.Find<Particles>("Sparks")!.Emit(20);
        yield return Wait.Seconds(RewardAfter);
        var isConfirmed = false;
        CommonRewardCtrl.Instance.OpenReward(config.Rewards, "Reward", () => isConfirmed = true);
        CookingModel.Tell(BIType.PopShow, ("pop_name", CookingModel.BIActivityType));
        // Holds the bar until the reward window reports back.
        while (!isConfirmed)
            yield return null;
    }

    private void ShowTip() => CookingLook.ShowGoods(config, Node);

    private void SetCellState(RankRewardState state)
    {
        var isOpen = state == RankRewardState.Claimed;
        State = state;
        Node.Find("Done")!.Active = isOpen;
        Node.Find<Image>("Icon")!.Show(CookingLook.ChestOf(config) + (isOpen ? "-open" : ""));
    }
}
