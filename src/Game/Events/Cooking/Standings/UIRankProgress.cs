using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.Guide;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>
/// The bar of chests over the standings. It uses the square root of the points, so that the first chests do not stand too close
/// together.
/// </summary>
public sealed class UIRankProgress : Component
{
    private const float ToChest = 1;
    private const float ToScore = 0.3f;
    private const float NoticeAfter = 0.3f;

    private readonly EventListeners events = new();
    private List<UIRankRewardCell> cells = [];
    private int lastBigRewardGoals = 1;

    private static CookingModel Contest => CookingModel.Instance;

    private Slider Bar => Get<Slider>()!;

    private Label Points => Node.Find<Label>("Group/LeftPoint/Content")!;

    public static float ShareOf(float points, int topGoal) => MathF.Sqrt(Math.Clamp(points / Math.Max(topGoal, 1), 0, 1));

    /// <summary>Draws the bar as the player last saw it.</summary>
    public void Init(Race.Model model)
    {
        var stages = Contest.Stages;
        Node.Active = stages.Count > 0;
        lastBigRewardGoals = stages.Select(CookingModel.GoalOf).LastOrDefault();
        cells = [];
        foreach (var (index, stage) in stages.Index())
        {
            var state = index < Contest.StagesPaid ? RankRewardState.Claimed : RankRewardState.NotClaim;
            cells.Add(UIRankRewardCell.Create(Node.Find("Group/Content")!, state, stage, index, lastBigRewardGoals));
        }
        var nextGoal = Contest.DueStage is { } due ? CookingModel.GoalOf(due) : int.MaxValue;
        var shown = Math.Min(model.Storage().PlayerLastScore, nextGoal);
        Bar.Value = ShareOf(shown, lastBigRewardGoals);
        UITweenNumber.Create(Points, shown, 0);
    }

    /// <summary>Fills the bar up to the player's points, and opens each chest on the way.</summary>
    public IEnumerator SetProgress()
    {
        while (Contest.DueStage is { } stage)
        {
            yield return RunTo(CookingModel.GoalOf(stage), ToChest);
            var cell = cells[Contest.StagesPaid];
            if (Contest.ClaimStage() is not null)
                yield return cell.ShowReward();
        }
        yield return RunTo(Contest.Kitchen.Score, ToScore);
    }

    protected override void Awake() =>
        events.Add(EventEnum.SHOWCOOKINGRANKGUIDE, _ => Tweens.Delay(NoticeAfter, LetLessonGoOn, Node));

    protected override void OnDestroy()
    {
        events.RemoveAll();
        LetLessonGoOn();
    }

    /// <summary>
    /// Tells the lesson about the standings that its target stands still, or has gone: from now on a tap leads on.
    /// </summary>
    private static void LetLessonGoOn()
    {
        if (QZ7GameGuideManager.Instance.GetGuideConfig(QZ7GameGuideType.CookingActivityCloseRank) is { } row)
            EventDispatcher.Tell(EventEnum.NoticeSpecialGuideEnd, row);
    }

    private Tween RunTo(int points, float seconds)
    {
        UITweenNumber.Create(Points, points, seconds);
        var share = ShareOf(points, lastBigRewardGoals);
        return Tweens.Number(Bar.Value, share, seconds, value => Bar.Value = value, Node).SetEase(Ease.Linear);
    }
}
