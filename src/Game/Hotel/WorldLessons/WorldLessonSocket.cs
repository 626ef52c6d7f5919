using Game.Frame;

namespace Game.Hotel;

public static class WorldLessonSocket
{
    /// <summary>Adds a feature's own lessons to those of <see cref="WorldLessonTable"/>.</summary>
    public static void WorldLessons(this Sockets game, Func<BaseHotelWorldGuide[]> make) =>
        game.Plugged<Func<BaseHotelWorldGuide[]>>().Add(make);
}
