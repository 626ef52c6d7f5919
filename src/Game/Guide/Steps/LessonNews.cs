using Game.Wallet;

namespace Game.Guide;

/// <summary>What the statistics hear of a lesson: how far the player has come in it, and perhaps what it is about.</summary>
public sealed record LessonNews(string Lesson, string Step, (string Key, string Value)? About = null)
{
    public void Send()
    {
        (string, string)[] about = About is { } one ? [one] : [];
        SolitaireBIManager.Instance.SendGameEvent(
            "GameEventGuideShow",
            extras: [("guide_name", Lesson), ("step", Step), .. about]
        );
    }
}
