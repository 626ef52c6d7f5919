using Game.Homecoming;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Guide;

/// <summary>
/// Gives a due lesson when nothing happens at home any more, one lesson a visit. It looks at the state of the game, so it also
/// continues after an interruption.
/// </summary>
public sealed class HomeLessons
{
    // Seconds without a window. A window that opens another one does so sooner.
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

    // A lesson for which a step at home has stopped the others.
    private static QZ7GameGuideType? promised;

    private readonly int lastPassDataId;
    private readonly Func<bool, IEnumerable<QZ7GameGuideType>> own;
    private float rested;
    private bool hasAsked;

    /// <summary>
    /// Made at each return home, with the level from which the player comes and the home's own lessons that are due: before those
    /// that features add, and told whether the one about the store has its turn.
    /// </summary>
    public HomeLessons(int lastPassDataId, Func<bool, IEnumerable<QZ7GameGuideType>> own)
    {
        this.own = own;
        this.lastPassDataId = lastPassDataId;
        promised = null;
    }

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    // The lesson about the store waits until the coins of this level are counted, because it is about them.
    private bool IsForStore => Guides.GetGuideConfig(GuideShop)?.Param1 == lastPassDataId;

    /// <summary>
    /// For a step at home whose lesson is due. The lesson is given before all others, as soon as nothing happens at home, and the
    /// next steps wait for the player's next return. False when the lesson cannot be given now.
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
        var waitsForCoins = IsForStore && HomeBar.Instance is { IsCelebrating: true };
        if (!WorldCheckModel.IsHomeFree || waitsForCoins)
        {
            rested = 0;
            hasAsked = false;
            return;
        }
        rested += dt;
        // Asks once, as soon as home has come to rest.
        if (hasAsked || rested < RestsAfter)
            return;
        hasAsked = true;
        foreach (var guide in Due())
            if (CanGive(guide) && Guides.DoGuide(guide))
                return;
    }

    // On one visit, only lessons of the same course are given.
    private static bool CanGive(QZ7GameGuideType guide) =>
        !Guides.HadOtherLesson(Array.Find(Courses, course => course.Contains(guide)) ?? [guide]);

    private IEnumerable<QZ7GameGuideType> Due()
    {
        if (promised is { } first)
            yield return first;
        foreach (var guide in own(IsForStore))
            yield return guide;
        foreach (var guide in LessonSocket.DueAtHome())
            yield return guide;
    }
}
