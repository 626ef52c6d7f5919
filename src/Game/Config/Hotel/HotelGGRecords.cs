namespace Game.Config.Hotel;

/// <summary>One lesson inside a hotel level.</summary>
public sealed class HotelGGGroup
{
    public int Id;
    public string Desc = ""; // unread

    /// <summary>The kind of event that starts it, and the id that the event must be about.</summary>
    public int TriggerType;
    public string TriggerValue1 = "";
    public string TriggerValue2 = ""; // unread
    public int StoryId; // unread
    public int MapID; // unread
    public int Level; // unread
    public int FailedType; // unread
    public int PassType; // unread

    /// <summary>Areas, and the only goods that each may give during the lesson.</summary>
    public List<int> AreaList = [];
    public List<int> FoodList = [];
    public bool IsNeedResetTime; // unread

    /// <summary>Areas that take no taps during the lesson.</summary>
    public List<int> BlackAreaList = [];
}

/// <summary>One step of a lesson: its effect on the level, its picture, and the event that ends it.</summary>
public sealed class HotelGGStep
{
    public int StepId;
    public int GroupId;
    public string Desc = ""; // unread
    public int ActionType1;
    public string ActionParm1 = "";
    public int ActionType2;
    public string ActionParm2 = "";

    /// <summary>
    /// The kind of event that ends the step, and the ids, separated by commas, that the event may be about; none for any.
    /// </summary>
    public int FinishType;
    public string FinishParm1 = "";

    /// <summary>Above 0, the step ends after this many seconds at the latest.</summary>
    public float DelayEndTime;
    public bool FreeClick;
    public bool AllowDoubleClick;
    public bool HasMask;
    public bool IsTransparentMask;
    public bool HasCircle;
    public int HoleBindType;
    public int HoleBindValue;
    public float HoleRadius;
    public float HoleGradient;

    /// <summary>Whether a finger points at the hole, and a tap there reaches the game.</summary>
    public bool HasArrow;
    public string DialogKey = "";
    public string Voice = "";
    public List<int> DialogPos = [];

    /// <summary>Seconds before a touch counts.</summary>
    public float FixedDuration;

    /// <summary>Moves the hole; without a target, the hole's place on the canvas.</summary>
    public List<int> HoleMarginPos = [];

    /// <summary>The side from which the character speaks: 0 left, 1 right.</summary>
    public int Character;
    public string AnimaName = "";
}
