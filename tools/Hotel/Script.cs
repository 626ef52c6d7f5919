using Game.Config.Hotel;
using Act = Game.Hotel.HotelGGStepActionTypeEnum;
using Bind = Game.Hotel.HotelGGHoleBindTypeEnum;
using Cue = Game.Hotel.HotelGGEventTypeEnum;

namespace Hotel;

/// <summary>The target of a step, and the radius of its hole.</summary>
internal sealed record Spot(Bind Kind, int Value, float Radius, int Right = 0, int Up = 0);

/// <summary>
/// One lesson being written. Time stands in the steps that wait for the player, so nothing that a later step waits for can pass
/// unseen.
/// </summary>
internal sealed class Script(int id, Cue trigger, int level = 0)
{
    // Seconds after which a step ends without its event, so that the player is not blocked.
    private const float LongestWait = 40;

    private int number;

    public HotelGGGroup Group { get; } =
        new()
        {
            Id = id,
            TriggerType = (int)trigger,
            TriggerValue1 = level > 0 ? $"{level}" : "",
            Level = level,
        };

    public List<HotelGGStep> Steps { get; } = [];

    public List<HotelTimelineConfig> Guests { get; } = [];

    public Dictionary<string, string> Texts { get; } = [];

    /// <summary>
    /// A guest who comes through the door, or is in a room already and orders when told to. Guests count from 1. Rooms 1 and 2
    /// are shell rooms, the others star rooms.
    /// </summary>
    public Script Guest(int room = 0, int order = 0, int patience = 3)
    {
        Guests.Add(
            new HotelTimelineConfig
            {
                Id = Guests.Count + 1,
                LevelId = level,
                SpawnInterval = room == 0 ? 0.6f : 0,
                BornType = room,
                RoomType = room > 2 ? Catalogue.Star : Catalogue.Shell,
                RoomService = order > 0 ? [order] : [],
                RoomServiceInterval = order > 0 ? [0] : [],
                RoomStayTime = 0.6f,
                PatiencePhase = patience,
                GroupId = Catalogue.Easy,
            }
        );
        return this;
    }

    /// <summary>The next step gets this number, which the statistics know.</summary>
    public Script At(int step)
    {
        number = step - 1;
        return this;
    }

    /// <summary>Ends with a tap anywhere.</summary>
    public Script Say(string words, Spot? spot = null) =>
        Add(
            new()
            {
                FinishType = (int)Cue.TouchAny,
                ActionType1 = (int)Act.PauseTime,
                FixedDuration = 0.7f,
            },
            words,
            spot
        );

    /// <summary>Ends with a tap on the spot, which the game gets.</summary>
    public Script Tap(string words, Spot spot) =>
        Add(
            new()
            {
                FinishType = (int)Cue.TouchHole,
                ActionType1 = (int)Act.PauseTime,
                FixedDuration = 0.3f,
                HasArrow = true,
                HasCircle = true,
            },
            words,
            spot
        );

    /// <summary>The player watches until this happens.</summary>
    public Script Until(Cue cue, int about, string words = "") =>
        Add(
            new()
            {
                FinishType = (int)cue,
                FinishParm1 = $"{about}",
                ActionType1 = (int)Act.ResumeTime,
                IsTransparentMask = true,
                DelayEndTime = LongestWait,
            },
            words,
            null
        );

    public Script Watch(float seconds, string words = "") =>
        Add(
            new()
            {
                ActionType1 = (int)Act.ResumeTime,
                IsTransparentMask = true,
                DelayEndTime = seconds,
            },
            words,
            null
        );

    /// <summary>The last step does this as it begins.</summary>
    public Script With(Act action, int value = 0)
    {
        Steps[^1].ActionType2 = (int)action;
        Steps[^1].ActionParm2 = value > 0 ? $"{value}" : "";
        return this;
    }

    public Script Calls(int guest) => Watch(0.5f).With(Act.CallRoomService, guest);

    private Script Add(HotelGGStep step, string words, Spot? spot)
    {
        number++;
        step.StepId = id * 100 + number;
        step.GroupId = id;
        step.HasMask = true;
        if (spot is not null)
        {
            step.HoleBindType = (int)spot.Kind;
            step.HoleBindValue = spot.Value;
            step.HoleRadius = spot.Radius;
        }
        if (spot is { Right: not 0 } or { Up: not 0 })
            step.HoleMarginPos = [spot.Right, spot.Up];
        if (words.Length > 0)
        {
            step.DialogKey = $"UI_hotel_lesson_{step.StepId}";
            step.DialogPos = [130, -205];
            Texts[step.DialogKey] = words;
        }
        Steps.Add(step);
        return this;
    }
}
