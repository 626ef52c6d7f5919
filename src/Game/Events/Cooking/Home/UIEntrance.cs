/*
 * Runs the contest's button on the home bar. Start sets up the reminder and the listeners, which
 * play the button's animations when bags or new ingredients arrive, and a click opens the main
 * window. The speech bubble is lent to the home bar by ShowGuide and brought back by StopGuide,
 * and the two share guideNode and guidePos. A press anywhere or disabling the button also ends the
 * bubble.
 */
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Events.Activity;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>The contest on the home bar: the player's time, the bags that wait, and now and then a reminder.</summary>
public sealed partial class UIEntrance : UIEntranceBase
{
    private const float GreetAfter = 0.5f;
    private const string IconName = "cooking_icon";

    private GameObject? guideNode;
    private Vector2 guidePos;

    public static UIEntrance? Get() => HomeBar.Instance?.GetButton(HomeBar.ButtonType.MarchCooking2022)?.Get<UIEntrance>();

    protected override ModelBase Event => Contest;

    private static CookingModel Contest => CookingModel.Instance;

    /// <summary>
    /// Looks for an active button in the same row, with exactly the same Y, further to the right.
    /// </summary>
    private bool HasNeighbour =>
        Node.Parent!.Children.Any(other =>
            other.Active && other.Position.Y == Node.Position.Y && other.Position.X > Node.Position.X
        );

    /// <summary>
    /// Null when the base class makes no button; the icon is then not reported as shown either.
    /// </summary>
    public static GameObject? Create(GameObject parent)
    {
        if (Create<UIEntrance>(parent, Contest, "UIEntranceCooking2022") is not { } button)
            return null;
        Contest.ReportIconOnce(IconName);
        return button.Node;
    }

    // The speech bubble is moved out of the column, which would cut it off.
    public void ShowGuide()
    {
        // A bubble that is still out must go back first. Otherwise guidePos would be overwritten
        // with its place under the home bar, and StopGuide would later restore the wrong one.
        StopGuide();
        // Side by side, this is the last button of its column, and there is room below.
        guideNode = Node.Find(HasNeighbour ? "Root/GuideBelow" : "Root/GuideArrow")!;
        // Taken before the parent changes, because the position is relative to Root.
        guidePos = guideNode.Position;
        guideNode.Find<Label>("GuideNpc/TextGroup/Text")!.Key = QZ7GameGuideManager
            .Instance.GetGuideConfig(QZ7GameGuideType.CookingActivityEnterTips)
            ?.NpcTextContent
            ?? "";
        // Keeps the bubble where it is on screen. Without a home bar it hangs on the button's own
        // node.
        guideNode.SetParent(HomeBar.Instance?.Node ?? Node, keepPlace: true);
        guideNode.Active = true;
    }

    /// <summary>
    /// Can be called at any time: it returns at once if no bubble was ever shown or the last one is
    /// already hidden.
    /// </summary>
    public void StopGuide()
    {
        if (!guideNode || !guideNode.Active)
            return;
        guideNode.Active = false;
        // The parent comes before the position, since guidePos only holds under Root.
        guideNode.SetParent(Node.Find("Root"));
        guideNode.Position = guidePos;
        guideNode.Scale = Vector2.One;
    }

    protected override void Start()
    {
        base.Start();
        Node.Find("Root/Reminder")!
            .Add<RedPointController>()
            .SetData(RedPointCfgModel.MarchCooking2022Activity, Node.Find<Label>("Root/Reminder/Label"));
        Contest.ShowBagsAtHome();
        Listeners.Add<int>(EventEnum.ADD_FOODBAG_COUNT, bags =>
        {
            if (bags > 0)
                Play("Show");
        });
        // The entrance lesson counts as a click on the button, but only while the contest is open
        // with its resources.
        Listeners.Add<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            if (lesson.guideType == GameGuideTypeEnum.CookingActivityEnter && Contest.IsActivityOpenedWithRes())
                OnClick();
        });
        Listeners.Add(EventEnum.OnCheckChainEnd, _ => Tweens.Delay(GreetAfter, PlayCurrencyEffect, Node));
        // Plays what the listener above could not, as it did not exist yet when the flag was set.
        // Clearing the flag keeps a later button from playing it again.
        if (Contest.IsAddFoodbg)
            Play("Show");
        Contest.IsAddFoodbg = false;
    }

    /// <summary>
    /// WentDown outlives the button, so OnDisable has to take the handler off again.
    /// </summary>
    protected override void OnEnable() => Pointer.WentDown += OnPress;

    protected override void OnDisable()
    {
        Pointer.WentDown -= OnPress;
        StopGuide();
    }

    protected override void UpdateTime() => _txt?.Text = Contest.LeftTimeText();

    protected override void OnClick()
    {
        CookingModel.Tell(BIType.IconClick, ("icon_name", IconName));
        Play("Hide");
        // The bags still wait, but she has been told.
        RedPointCenter.Instance.Set(RedPointCfgModel.MarchCooking2022Activity, 0);
        UINotice.Get()?.CloseWindowWithinUIMgr();
        UIMain.Open();
    }

    private void OnPress(PointerEvent _) => StopGuide();

    private void Play(string state) => Get<Animator>()?.Play(state);

    private void PlayCurrencyEffect()
    {
        if (Contest.AddNewFood < 1)
            return;
        Node.Find<Label>("UpFlyFoodTip/GoldText")!.Text = $"+{Contest.AddNewFood}";
        // Cleared once the label has the amount, 3 showing as "+3", so the next round of home
        // checks does not show the same ingredients again.
        Contest.AddNewFood = 0;
        HomeBar.Instance?.RefreshLeftBtnPosToMiddle(Node, () =>
        {
            // The callback can come after the button was destroyed, and then there is nothing left
            // to animate.
            if (!this)
                return;
            Play("UIEntrance_reward");
            AudioManager.Instance.PlaySound("sfx_Slot_Main_get");
        });
    }
}
