// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Lessons;

/// <summary>
/// Rows reach callers through GuideActionTypeList, which QZ7CfgGameGuideConfigManager fills from
/// the sheet "guideactiontype".
/// </summary>
public sealed class GuideActionType // unread
{
    public string ActionType = "";
    public string Desc = "";
}

/// <summary>
/// Filled from the sheet "guideeventtype"; both members start as empty text, so a row without
/// values still holds no null.
/// </summary>
public sealed class GuideEventType // unread
{
    public string EventType = "";
    public string Desc = "";
}

/// <summary>
/// The key here is text, while Step.HoleBindType is a number, so the two cannot be compared without
/// a conversion.
/// </summary>
public sealed class GuideHoleBindType // unread
{
    public string HoleBindType = "";
    public string Desc = "";
}

public sealed class Group // unread
{
    public int Id;
    public int TriggerType;
    public string TriggerValue1 = "";
    public string TriggerValue2 = "";
    public int FailedType;
    public int PassType;
    /// <summary>
    /// Each new row gets a list of its own, so adding to one row's list leaves other rows alone.
    /// </summary>
    public List<int> AreaList = [];
    public List<int> FoodList = [];
    public bool IsNeedResetTime;
    public List<int> BlackAreaList = [];
}

/// <summary>
/// The class only stores values: it checks no range and does not test that GroupId matches a Group
/// row.
/// </summary>
public sealed class Step // unread
{
    public int StepId;
    public int GroupId;
    public string DialogKey = "";
    public string Voice = "";
    public int ActionType1;
    public string ActionParm1 = "";
    public int ActionType2;
    public string ActionParm2 = "";
    public int FinishType;
    public string FinishParm1 = "";
    public int Character;
    public string AnimaName = "";
    public List<int> DialogPos = [];
    public bool HasMask;
    public bool IsTransparentMask;
    public bool HasArrow;
    public bool HasCircle;
    public int HoleBindType;
    public int HoleBindValue;
    public float HoleRadius;
    public List<int> HoleMarginPos = [];
    public int HoleGradient;
    public bool FreeClick;
    public float DelayEndTime;
    public bool AllowDoubleClick;
    public float FixedDuration;
}
