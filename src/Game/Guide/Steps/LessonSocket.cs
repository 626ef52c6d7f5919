using Game.Config.General;
using Game.Frame;

namespace Game.Guide;

/// <summary>Where features register the targets of their lessons. A lesson without one is never given.</summary>
public static class LessonSocket
{
    public static void Lessons(this Sockets game, params LessonTarget[] targets) =>
        game.Plugged<LessonTarget>().AddRange(targets);

    /// <summary>
    /// Registers a lesson that begins at home. It is given when nothing happens there and this returns true, unless the player
    /// has had another one on this visit.
    /// </summary>
    public static void HomeLesson(this Sockets game, QZ7GameGuideType guide, Func<bool> isDue) =>
        game.Plugged<DueLesson>().Add(new(guide, isDue));

    internal static IEnumerable<QZ7GameGuideType> DueAtHome() =>
        Sockets.Instance.Plugged<DueLesson>().Where(static each => each.IsDue()).Select(static each => each.Guide);

    internal static LessonTarget? TargetOf(GuideConfig row) =>
        Sockets
            .Instance.Plugged<LessonTarget>()
            .FindLast(target => (int)target.Type == row.GuideType && (target.Only?.Invoke(row) ?? true));

    /// <summary>Whether the thing that the lesson points at can be seen now.</summary>
    internal static bool IsInSight(GuideConfig row) => TargetOf(row)?.Find(row) is not null;

    private sealed record DueLesson(QZ7GameGuideType Guide, Func<bool> IsDue);
}
