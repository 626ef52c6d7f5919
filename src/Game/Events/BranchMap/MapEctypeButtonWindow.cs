using Engine;
using Engine.UI;
using Game.Common;
using Game.Events.Activity;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Story;
using Game.Wallet;

namespace Game.Events.BranchMap;

/// <summary>A branch map on the home bar: the levels won of all, and the time that is left.</summary>
public sealed partial class MapEctypeButtonWindow : UIEntranceBase
{
    private const string IconName = "branch_level_icon";

    private BranchInstance branch = null!;
    private bool isClickMapEctypeBtn;

    protected override ModelBase Event => branch.Ctrl;

    public static GameObject? CreatBtn(BranchInstance branch, GameObject parent)
    {
        if (
            !branch.Ctrl.IsActivityOpened()
            || Create<MapEctypeButtonWindow>(parent, branch.Ctrl, $"MapEctypeButton{branch.Id}") is not { } button
        )
            return null;
        button.branch = branch;
        branch.Ctrl.ReportIconOnce(IconName);
        return button.Node;
    }

    protected override void Start()
    {
        base.Start();
        Node.Find<Label>("Root/ectypeCompleteCountPanel/completeCount")!.Text =
            $"{branch.Ctrl.GetCurCompleteCount()}/{branch.Ctrl.GetCurTotalCount()}";
        Listeners.Add<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            if (lesson.guideType == GameGuideTypeEnum.MapEctypeEnter && lesson.guideConfig.GuideParam == branch.Id)
                OnClick();
        });
    }

    // There is nothing to fetch on the map after its end.
    protected override bool IsActivityInRewardWithoutRes() => false;

    protected override void OnClick()
    {
        if (isClickMapEctypeBtn)
            return;
        if (branch.EnterSound is { } sound)
            AudioManager.Instance.PlaySound(sound);
        if (!branch.Ctrl.IsActivityOpenedWithRes())
            return;
        isClickMapEctypeBtn = true;
        SkipLesson(branch.EnterGuide);
        // Who taps before home has come to the opening scene sees it on the way.
        if (!DialogueModel.Instance.TryShowDialogue((int)DialogueTriggerType.OnFirstEnterMap, branch.StartDialogue, Enter))
            Enter();

        void Enter()
        {
            // The scene also ends when the game begins again, as with another save.
            if (!SceneFsm.mInstance.ClientInited)
                return;
            branch.Ctrl.EnterMap(() =>
            {
                isClickMapEctypeBtn = false;
                SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", IconName));
            });
        }
    }
}
