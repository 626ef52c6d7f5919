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
public sealed class HomeLessons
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

    // A step of the home checks has made way for it.
    private static QZ7GameGuideType? promised;

    private readonly int lastPassDataId;
    private float rested;

    /// <summary>Begins with each return home. The level is the one she comes from.</summary>
    public HomeLessons(int lastPassDataId)
    {
        this.lastPassDataId = lastPassDataId;
        promised = null;
    }

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    // It speaks of her coins: what she has won is counted first.
    private bool IsForStore => Guides.GetGuideConfig(GuideShop)?.Param1 == lastPassDataId;

    /// <summary>Nothing is open over home, and nothing is about to open.</summary>
    public static bool IsAtRest =>
        QZ7GameGuideManager.IsOnlyHomeOpen
        && !WorldCheckModel.Instance.IsInCheck
        && !CommonCutSceneCtrl.Instance.IsInCutScene()
        && UIMainGroupController.Instance is { IsOut: false }
        && UIDecorationMainController.I is { IsAtRest: true }
        && !UIDecorationMainController.NeedsScreen;

    /// <summary>
    /// For a step of the home checks whose lesson is due: it comes before all others, as soon as home is at rest, and the steps
    /// behind it wait until she returns. False when she is not to have it now.
    /// </summary>
    public static bool MakeWayFor(QZ7GameGuideType guide)
    {
        if (!CanGive(guide) || !Guides.CheckDoGuide(guide))
            return false;
        promised = guide;
        WorldCheckModel.Instance.Abandon();
        return true;
    }

    public void Update(float dt)
    {
        var had = rested;
        rested = IsAtRest && !(IsForStore && UIMainGroupController.Instance is { IsCelebrating: true }) ? rested + dt : 0;
        if (had >= RestsAfter || rested < RestsAfter)
            return;
        // What a lesson has held back comes first.
        WorldCheckModel.Instance.ContinueCheck();
        if (!IsAtRest)
            return;
        foreach (var guide in Due())
            if (CanGive(guide) && Guides.DoGuide(guide))
                return;
    }

    // One course a visit.
    private static bool CanGive(QZ7GameGuideType guide) =>
        !Guides.HadOtherLesson(Array.Find(Courses, course => course.Contains(guide)) ?? [guide]);

    private IEnumerable<QZ7GameGuideType> Due()
    {
        if (promised is { } first)
            yield return first;
        foreach (var guide in DecoratingLessons.Due())
            yield return guide;
        if (HavrestMgr.Instance.IsOpen && HavrestMgr.Instance.GetHarvestCD() <= 0)
            yield return HavrestBtn;
        if (IsForStore)
            yield return GuideShop;
        if (CardSkinModel.Instance.HasChoice)
            yield return CardSkinSetting;
        else if (CardSkinModel.Instance.ShouldShow())
            yield return CardSkinSetting2;
        foreach (var guide in LessonSocket.DueAtHome())
            yield return guide;
    }
}
