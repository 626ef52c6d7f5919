using Game.Config.General;
using Game.Frame;

namespace Game.Guide;

/// <summary>Where a feature says what its lessons point at. Until it does, they are never given.</summary>
public static class LessonSocket
{
    public static void Lessons(this Sockets game, params LessonTarget[] targets) => game.Plugged<LessonTarget>().AddRange(targets);

    internal static LessonTarget? TargetOf(GuideConfig row) =>
        Sockets.Instance.Plugged<LessonTarget>().FindLast(target => (int)target.Type == row.GuideType && (target.Only?.Invoke(row) ?? true));
}
