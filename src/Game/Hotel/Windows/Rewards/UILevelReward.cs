/*
 * Shows one gift of a chapter as a chest with its level number, and pays out the gifts that wait.
 * The owner sets Cfg and then calls Refresh, which stores the level's status and dresses the box
 * by it. A tap goes by that stored status and is passed on through ClickOnRewardAction only when
 * the gift cannot be had yet. PlayAppear runs on one box, but the Claim at its end covers each
 * gift that the model lists as waiting.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.UI;
using Game.Wallet;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>A box on the bar of a chapter's gifts.</summary>
public sealed partial class UILevelReward : Component
{
    private const float RattleSeconds = 1;

    private static readonly GameEventType[] FirstBoxes =
    [
        GameEventType.GameEventFteLevelReward1,
        GameEventType.GameEventFteLevelReward2,
        GameEventType.GameEventFteLevelReward3,
        GameEventType.GameEventFteLevelReward4,
    ];

    /// <summary>
    /// As of the last Refresh. Claiming does not update it, so Refresh must run again before taps
    /// and picture follow the new status.
    /// </summary>
    private eLevelRewardStatus status;

    /// <summary>Raised when a box that cannot be opened yet was tapped: the box, and the text for it.</summary>
    public event Action<GameObject, string>? ClickOnRewardAction;

    public HotelLevelConfig? Cfg { get; set; }

    private static HotelLevelRewardModel Model => ClientMgr.Instance.LevelRewardModel!;

    public void Refresh()
    {
        status = Model.GetStatus(Cfg!.LevelId);
        var isGot = status == eLevelRewardStatus.Got;
        Node.Find("CheckMark")!.Active = isGot;
        Node.Find<Image>("Box")!.Show(ClaimRewardWindow.ChestOf(BoxOf(Cfg)) + (isGot ? "-open" : ""));
        Node.Find<Label>("Level")!.Text = LocalizationManager.Say("UI_mainUI_level_x", Cfg.LevelNumber);
    }

    /// <summary>Rattles, grants every waiting gift, and shows them in the chest.</summary>
    public void PlayAppear(Action? onAppearend)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Star_down");
        Node.Find("vfx_Feedback_001")!.Active = true;
        Get<Animator>()?.Play("rattle");
        Tweens.Delay(RattleSeconds, Open, Node);

        void Open()
        {
            // Sends at most one event per opening, in the array's order: with the first two
            // already sent, untold[0] is the third, and after all four nothing is sent.
            var untold = Array.FindAll(FirstBoxes, static box => !GameBIManager.Instance.IsAlreadySendBI(box));
            if (untold.Length > 0)
                GameBIManager.Instance.SendOneTimeBI(untold[0]);
            var (gifts, box) = Claim(Model);
            GiftBagOpenController.Show(gifts, box);
            // Runs as soon as Show returns; the chest window is not given this callback.
            onAppearend?.Invoke();
        }
    }

    /// <summary>Takes all waiting gifts, and returns them with the number of their chest.</summary>
    internal static (Dictionary<int, int> Gifts, int Box) Claim(HotelLevelRewardModel model)
    {
        // The list and the chest are settled before GetReward takes the gifts. The first entry
        // alone picks the chest, and an empty list gives the blue one.
        var due = model.GetAllCanGet();
        var box = due is [var first, ..] ? BoxOf(first) : ClaimRewardWindow.BlueType;
        model.GetReward();
        return (Gifts.Sum(due.SelectMany(HotelLevelRewardModel.ItemsOf)), box);
    }

    protected override void Awake() =>
        Get<Button>()
            ?.OnClick(() =>
            {
                if (Cfg is not null && status == eLevelRewardStatus.Cant)
                    ClickOnRewardAction?.Invoke(Node, LocalizationManager.Say("UI_common_progress_hint", Cfg.LevelNumber));
            });

    private static int BoxOf(HotelLevelConfig level) =>
        Model.IsLastReward(level.LevelId) ? ClaimRewardWindow.PurpleType : ClaimRewardWindow.BlueType;
}
