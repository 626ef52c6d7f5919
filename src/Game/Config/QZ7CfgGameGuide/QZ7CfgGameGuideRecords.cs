// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgGameGuide;

/// <summary>
/// Holds one row of each guide sheet, filled by System.Text.Json through the metadata in
/// QZ7CfgGameGuideRows. JSON names match properties without regard to case, and by default a name
/// that matches none is ignored, so a renamed property keeps its initial value without an error.
/// Text and lists start empty instead of null, which lets a row that lacks such a column be read
/// without a null check.
/// </summary>
public sealed class GuideActionType
{
    public string ActionType { get; set; } = "";
    public string Desc { get; set; } = "";
}

public sealed class GuideEventType
{
    public string EventType { get; set; } = "";
    public string Desc { get; set; } = "";
}

public sealed class GuideHoleBindType
{
    public string HoleBindType { get; set; } = "";
    public string Desc { get; set; } = "";
}

public sealed class Group
{
    public int Id { get; set; }
    public int TriggerType { get; set; }
    public string TriggerValue1 { get; set; } = "";
    public string TriggerValue2 { get; set; } = "";
    public int FailedType { get; set; }
    public int PassType { get; set; }
    public List<int> AreaList { get; set; } = [];
    public List<int> FoodList { get; set; } = [];
    public bool IsNeedResetTime { get; set; }
    public List<int> BlackAreaList { get; set; } = [];
}

public sealed class Step
{
    public int StepId { get; set; }
    /// <summary>
    /// Nothing here checks this against Group.Id; a row without the column gets 0.
    /// </summary>
    public int GroupId { get; set; }
    public string DialogKey { get; set; } = "";
    public string Voice { get; set; } = "";
    public int ActionType1 { get; set; }
    /// <summary>
    /// Text, although ActionType1 is a number, so a numeric parameter must be parsed where it is
    /// used.
    /// </summary>
    public string ActionParm1 { get; set; } = "";
    public int ActionType2 { get; set; }
    public string ActionParm2 { get; set; } = "";
    public int FinishType { get; set; }
    public string FinishParm1 { get; set; } = "";
    public int Character { get; set; }
    public string AnimaName { get; set; } = "";
    /// <summary>
    /// The length isn't checked, and a missing column gives no entries, so look at Count before
    /// indexing.
    /// </summary>
    public List<int> DialogPos { get; set; } = [];
    public bool HasMask { get; set; }
    public bool IsTransparentMask { get; set; }
    public bool HasArrow { get; set; }
    public bool HasCircle { get; set; }
    public int HoleBindType { get; set; }
    public int HoleBindValue { get; set; }
    public float HoleRadius { get; set; }
    public List<int> HoleMarginPos { get; set; } = [];
    public int HoleGradient { get; set; }
    public bool FreeClick { get; set; }
    public float DelayEndTime { get; set; }
    public bool AllowDoubleClick { get; set; }
    public float FixedDuration { get; set; }
}
