/*
 * Presents one TableGuide row: OnOpenWindow hands it to a TutorialMask, fills in the speaker and
 * calls Place for the arrows and the bubble. Tick compares where the targets are with placedFor,
 * and calls Place again once one has moved. Taps and the back key go to GuideSubSystem, which
 * finishes or cancels the row and closes this window.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Guide;

/// <summary>Shows a row of <see cref="GuideSubSystem"/>: a hole over its first target, arrows, and a speaker.</summary>
public sealed class UIGuidePortraitController : UIWindow
{
    private const float TopMargin = 60;

    // By a row's arrowPos: left of the target, right, above, below.
    private static readonly int[] Directions = [Arrow.RIGHT, Arrow.LEFT, Arrow.DOWN, Arrow.UP];

    private TutorialMask mask = null!;
    private TableGuide? config;
    /// <summary>
    /// Where the targets were at the last Place, in the row's order; a missing one counts as zero.
    /// </summary>
    private Vector2[] placedFor = [];

    public static bool Showing => UIManager.Instance.IsWindowOpen(UINameConst.UIGuidePortrait);

    private static GuideSubSystem Guide => GuideSubSystem.Instance;

    /// <summary>
    /// Without a target that can be touched, a tap anywhere has to end the step, or the player
    /// would be stuck.
    /// </summary>
    private bool EndsOnAnyTap => config is null or { blockAll: true } or { targetTypes: [] };

    private GameObject? First => config is { targetTypes: [_, ..] } ? Guide.GetTarget(config, 0) : null;

    public override bool OnBackKey()
    {
        // Cancelling does not note the row as finished, so its event can bring it up again.
        if (EndsOnAnyTap)
            Guide.FinishCurrent();
        else
            Guide.CancelCurrent();
        return true;
    }

    /// <summary>A tap beside the targets.</summary>
    public void OnPointerClick(PointerEvent? press = null)
    {
        if (EndsOnAnyTap)
            Guide.FinishCurrent();
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        mask = Node.Add<TutorialMask>();
        GetItem("Guard").Listen().OnTap(() => OnPointerClick()).Lifts = false;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        config = Optional<TableGuide>(objs, 0);
        if (config is null)
            return;
        if (config.npcName.Length > 0)
            UIUtils.SetAtlasImage(GetItem<Image>("UIGuideNPC/BgImage/NPCAvater/AvatarImage"), "GuideAtlas", config.npcName);
        // Must come before Place: it measures the first target at once, and Place reads that
        // radius.
        mask.SetConfig(config);
        GetItem("UIGuideNPC").Active = config.textGuide.Length > 0;
        GetItem<Label>("UIGuideNPC/BgImage/Text").Key = config.textGuide;
        Place(config);
    }

    protected override void Tick(float dt)
    {
        // Place destroys and rebuilds the arrows, so shifts of up to one unit are let pass.
        if (config is not null && PlacesOf(config).Zip(placedFor).Any(static at => Vector2.Distance(at.First, at.Second) > 1))
            Place(config);
    }

    private static Vector2[] PlacesOf(TableGuide row) =>
        [.. row.targetTypes.Select((_, i) => Guide.GetTarget(row, i)?.CanvasPosition ?? Vector2.Zero)];

    private void Place(TableGuide row)
    {
        placedFor = PlacesOf(row);
        var first = placedFor.FirstOrDefault();
        var arrows = GetItem("TARGET_ARROW_ROOT");
        arrows.DestroyChildren();
        for (var i = 0; i < row.targetTypes.Count; i++)
            if (row.handsGuide.ElementAtOrDefault(i) == 1 && Guide.GetTarget(row, i) is { } target)
                new GameObject("Arrow", arrows).Add<Arrow>().SetTarget(target, Directions.ElementAtOrDefault(row.arrowPos), 1);
        var bubble = GetItem("UIGuideNPC/BgImage");
        // A target below zero gets the bubble above it, any other below. With radius 60 and a
        // bubble 200 high, a target at -300 puts it at -40, and one at 300 at 40.
        var away = (mask.GetRadius() + bubble.Size.Y) * (first.Y < 0 ? 1 : -1);
        bubble.CanvasPosition = new Vector2(0, First ? first.Y + away : 0);
        UIRoot.FitUIPos(bubble, new Vector4(0, TopMargin, 0, 0));
    }
}
