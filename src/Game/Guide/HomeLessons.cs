using Game.Cards.Map;
using Game.Cards.Skins;
using Game.Home;
using Game.Homecoming;
using Game.Rooms.Decorating;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Guide;

/// <summary>
/// Gives the lesson that is due whenever home has come to rest, one lesson a visit. It goes by how things stand, so it finds
/// its place again after whatever came between.
/// </summary>
public sealed class HomeLessons(int lastPassDataId)
{
    // What hands over to something else does so within a few frames.
    private const float RestsAfter = 0.15f;

    private static readonly QZ7GameGuideType[][] Courses =
    [
        [NoticeCleanNode, BuyCleanNode, CardPass],
        [NoticeNewNode, BuyNewNode, ChoiceNodeOk],
        [HavrestBtn],
        [GuideShop],
        [GuideChoiceRoom],
        [CardSkinSetting],
    ];

    private float rested;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>Nothing is open over home, and nothing is about to open.</summary>
    public static bool IsAtRest =>
        QZ7GameGuideManager.IsOnlyHomeOpen
        && !WorldCheckModel.Instance.IsInCheck
        && !CommonCutSceneCtrl.Instance.IsInCutScene()
        && UIMainGroupController.Instance is { IsOut: false }
        && UIDecorationMainController.I is { IsAtRest: true }
        && !UIDecorationMainController.NeedsScreen;

    public void Update(float dt)
    {
        var had = rested;
        rested = IsAtRest ? rested + dt : 0;
        if (had >= RestsAfter || rested < RestsAfter)
            return;
        // What a lesson has held back comes first.
        WorldCheckModel.Instance.ContinueCheck();
        if (!IsAtRest)
            return;
        foreach (var guide in Due())
            if (Guides.DoGuide(guide))
                return;
    }

    /// <summary>A lesson will be given as soon as home has come to rest.</summary>
    public bool IsDue() => Due().Any(Guides.CheckDoGuide);

    private IEnumerable<QZ7GameGuideType> Due() =>
        Candidates()
            .Where(static guide => !Guides.HadOtherLesson(Array.Find(Courses, course => course.Contains(guide)) ?? [guide]));

    private IEnumerable<QZ7GameGuideType> Candidates()
    {
        foreach (var guide in DecoratingLessons.Due())
            yield return guide;
        if (HavrestMgr.Instance.IsOpen && HavrestMgr.Instance.GetHarvestCD() <= 0)
            yield return HavrestBtn;
        if (Guides.GetGuideConfig(GuideShop)?.Param1 == lastPassDataId)
            yield return GuideShop;
        if (CardSkinModel.Instance.HasChoice)
            yield return CardSkinSetting;
        else if (CardSkinModel.Instance.ShouldShow())
            yield return CardSkinSetting2;
        foreach (var guide in LessonSocket.DueAtHome())
            yield return guide;
    }
}
