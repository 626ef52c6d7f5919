using Sdk.Core;

namespace Game.Tasks;

/// <summary>The moments at which the hotel's lessons may step in; whoever gives those listens here.</summary>
public sealed class HotelLessonCalls : Singletion<HotelLessonCalls>
{
    /// <summary>A step, by name, may be due; with its value.</summary>
    public Action<string, int>? CheckGuide { get; set; }

    /// <summary>What a lesson had closed is gone.</summary>
    public Action? CheckContinue { get; set; }
}
