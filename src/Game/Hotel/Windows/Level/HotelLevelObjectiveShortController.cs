/*
 * Introduces a level and then hands over to its counters. Opening closes the game's own UI, fills
 * the list of flying pictures and starts a delay of StaySeconds. LaterClose then sends each
 * picture to its counter while the window's disappearing animation plays. When that ends, the
 * game's UI is opened again and this window closes, which runs the callback. Without a game UI
 * there is no flight and no reopening, but the window still closes.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.UI;

namespace Game.Hotel;

/// <summary>States a level's goals, then sends each to its place on the screen. Argument: what begins when it has gone.</summary>
[WindowPath(UINameConst.LevelObjShort)]
public sealed partial class HotelLevelObjectiveShortController : LevelWindow
{
    private const float StaySeconds = 2;
    private const float FlightSeconds = 0.8f;

    // None stands for the main goal, as in GetFailDataByCondi.
    private readonly List<(Image Picture, eFaildConditionType Goal)> flying = [];
    /// <summary>
    /// Kept from opening to closing; an opening without an argument leaves the earlier one in
    /// place.
    /// </summary>
    private Action? closeCallback;

    public override bool IsLocked => true;

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
    }

    protected override void OnOpenWindow(object[] objs)
    {
        closeCallback = Optional(objs, 0, or: closeCallback);
        // The level's counters come back when the goals fly to them.
        ClientMgr.Instance.HotelGameUIController?.CloseWindowWithinUIMgr(destroy: false);
        GetItem<Label>("Root/Band/Ribbon/Label").Text = LocalizationManager.Say("UI_mainUI_level_x", Level.Config.LevelNumber);
        var id = Level.Config.LevelId;
        // Loop levels have no title, so the node is hidden and no key is looked up for them.
        var hasTitle = !HotelConfigManager.Instance.IsLoopLevel(id);
        GetItem("Root/Title").Active = hasTitle;
        if (hasTitle)
            GetItem<Label>("Root/Title").Key = HotelUtils.GetLevelTitleKey(id);
        ShowGoals();
        AudioManager.Instance.PlaySound("sfx_Level_Start");
        Tweens.Delay(StaySeconds, LaterClose, Node);
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref closeCallback);

    private void ShowGoals()
    {
        // The layout holds a node for each objective. Just the level's own stays active and joins
        // the flight.
        foreach (var objective in LevelGoals.Objectives)
        {
            var item = GetItem($"Root/MainObjective/{LevelGoals.NodeOf(objective)}");
            item.Active = objective == Level.CompleteCondition;
            if (!item.Active)
                continue;
            GetItem<Image>("Image", item).Sprite = HotelUtils.GetMainObjectiveSprite(objective);
            GetItem<Label>("Text", item).Text = LevelGoals.Sentence(objective, Level.CompleteTarget);
            flying.Add((GetItem<Image>("Image", item), eFaildConditionType.None));
        }
        // The loop below runs even for a level without mishaps, since it also switches off the
        // nodes that do not apply.
        GetItem("Root/MinorGoals").Active = Level.FaildConditions.Count > 0;
        foreach (var mishap in LevelGoals.Mishaps)
        {
            var item = GetItem($"Root/MinorGoals/{LevelGoals.NodeOf(mishap)}");
            item.Active = Level.FaildConditions.Contains(mishap);
            if (item.Active)
                flying.Add((GetItem<Image>("Image", item), mishap));
        }
    }

    private void LaterClose()
    {
        var hud = ClientMgr.Instance.HotelGameUIController;
        if (hud is not null)
            foreach (var (picture, goal) in flying)
                Fly(picture, hud.GetFailDataByCondi((int)goal)!);
        // Reopening waits for the animation and comes before the closing, so the callback finds
        // the game's UI already requested.
        Get<Animator>()!
            .Play("LevelObjectiveShort_disappear", () =>
            {
                if (hud is not null)
                    UIManager.Instance.OpenWindow(UINameConst.HotelGameUI, UIWindowType.Fixed);
                CloseWindowWithinUIMgr();
            });
    }

    /// <summary>
    /// Hides the counter through its alpha and not by Active, so that it keeps its place as the
    /// target, and shows it again on landing.
    /// </summary>
    private static void Fly(Image picture, GameObject place)
    {
        var seen = place.GetOrAdd<Group>();
        var size = picture.Node.Size;
        seen.Alpha = 0;
        // EndScale fits the picture to the counter's width: a picture 120 wide that flies to a
        // place 60 wide ends at 0.5.
        EffectManager.Instance.Fly(
            new Flight("", picture.Node.CanvasPosition, place.CanvasPosition)
            {
                Model = picture.Node,
                Target = place,
                Seconds = FlightSeconds,
                Size = size,
                EndScale = place.Size.X / size.X,
                Stay = 0,
                IsGreeted = false,
                StartSound = "",
                Done = () =>
                {
                    // Landing comes long after this call, so the group is tested again before it
                    // is touched.
                    if (seen)
                        seen.Alpha = 1;
                },
            }
        );
        // Comes last, after the picture's size and position have been read and the flight has
        // begun.
        picture.Node.Active = false;
    }
}
