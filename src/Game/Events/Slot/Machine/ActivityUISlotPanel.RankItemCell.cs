/*
 * Fills and animates one cell of the standings, and opens the small prize tip for its place. The
 * list and the two edge copies call SetData whenever they show an entry, so a cell keeps no entry
 * of its own and has to be set afresh each time. For the player it reads the saved last rank and
 * score, so the move to a new place can be played later. AnimateScore and PlayScoreEffect are
 * called from outside at the end of a spin.
 */
using Engine;
using Engine.UI;
using Game.Config.Slot;
using Game.Events.Race;
using Game.Profile;
using Game.UI;
using static Game.Events.Slot.SlotActivityModel;

namespace Game.Events.Slot;

public sealed partial class ActivityUISlotPanel
{
    /// <summary>One entry of the standings. A tap shows what its place wins.</summary>
    public sealed class RankItemCell : TableViewCell
    {
        private const int Podium = 3;

        /// <summary>
        /// The tip hangs on the window and not on this cell, so the cell keeps it here to remove it
        /// later.
        /// </summary>
        private GameObject? rankTip;

        private Label Points => Node.Find<Label>("BottomGroup/cost/Content")!;

        public void SetData(DataProxy model, int index)
        {
            var entry = model.Properties[index];
            var isSelf = entry.GlobalID == model.PlayerProoerty.GlobalID;
            // The saved rank can be below 1, and then 1 is shown.
            var (rank, score) = isSelf
                ? (Math.Max(model.Storage().PlayerLastRank, 1), model.Storage().PlayerLastScore)
                : (entry.MyRank, entry.MyScore);
            Node.Name = $"{index}";
            Node.Find("Self")!.Active = isSelf;
            Node.Find("You")!.Active = isSelf;
            Node.Find<Label>("BottomGroup/Nickname")!.Text = Label.Escape(entry.MyName);
            Node.Find<Image>("frame/Portrait")!.Sprite = UserProfileModel.Instance.GetPortraitSprite(entry.MyPortrait);
            UITweenNumber.Create(Points, score, 0);
            Node.Find<Label>("Ranking/Content")!.Text = $"{rank}";
            Node.Find("First")!.Active = rank == 1;
            Node.Find("BottomGroup/Shine")!.Active = rank <= Podium;
            Paint("frame/Rim", RankImageType.Frame);
            Paint("Ranking", RankImageType.Number);
            Paint("BottomGroup", RankImageType.Portrait);
            SetEffect(false);
            // A reused cell may still have the tip of its former entry on the window.
            rankTip?.Destroy();
            Node.GetOrAdd<Button>().OnClick(() => ShowRankTip(rank));

            // The pictures show the new place already while the player's number still waits for her move.
            void Paint(string path, RankImageType type) =>
                Node.Find<Image>(path)!.Sprite = Model.GetRankImageSprite((int)type, entry.MyRank);
        }

        /// <summary>
        /// When no row has this rank, Find gives null and nothing is shown.
        /// </summary>
        public void ShowRankTip(int rank) => TryShowRankTip(ConfigMgr.RKRewardShowList.Find(row => row.Rank == rank));

        public void TryShowRankTip(RKRewardShow? row)
        {
            // Not a child of the cell, because the list would cut it off.
            if (row is not null && ActivityUISlotPanel.Instance is { } window)
                rankTip = ActivityUISlotRankTip.Show(window.GetItem("Root/SafeArea"), Node.Find("TipPos")!.CanvasPosition, row);
        }

        public void PlayScoreEffect() => EffectManager.Restart(Node.Find("vfx_reward")!);

        public void SetEffect(bool enable) => Node.Find("vfx_reward")!.Active = enable;

        public void AnimateScore(int score, float duration, Action? onFinish = null) =>
            UITweenNumber.Create(Points, score, duration, onFinish);

        public GameObject GetPointIcon() => Node.Find("BottomGroup/cost/Icon")!;

        /// <summary>
        /// A cell that is switched on again must not show the effect left over from before.
        /// </summary>
        protected override void OnEnable() => SetEffect(false);
    }
}
