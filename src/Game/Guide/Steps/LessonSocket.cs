using Game.Config.General;
using Game.Frame;

namespace Game.Guide;

/// <summary>Where a feature says what its lessons point at. Until it does, they are never given.</summary>
public static class LessonSocket
{
    public static void Lessons(this Sockets game, params LessonTarget[] targets) =>
        game.Plugged<LessonTarget>().AddRange(targets);

    /// <summary>
    /// A lesson that begins at home: given when home is at rest and this is true, unless she has had another on this visit.
    /// </summary>
    public static void HomeLesson(this Sockets game, QZ7GameGuideType guide, Func<bool> isDue) =>
        game.Plugged<(QZ7GameGuideType, Func<bool>)>().Add((guide, isDue));

    internal static IEnumerable<QZ7GameGuideType> DueAtHome() =>
        Sockets
            .Instance.Plugged<(QZ7GameGuideType Guide, Func<bool> IsDue)>()
            .Where(static each => each.IsDue())
            .Select(static each => each.Guide);

    internal static LessonTarget? TargetOf(GuideConfig row) =>
        Sockets
            .Instance.Plugged<LessonTarget>()
            .FindLast(target => (int)target.Type == row.GuideType && (target.Only?.Invoke(row) ?? true));
}
