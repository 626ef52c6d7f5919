using Sdk.Core;

namespace Game.Story;

/// <summary>One step of a chapter at the card table.</summary>
public sealed class TableChapterConfig : TableBase
{
    public int id;
    public int chapterID;

    /// <summary>Its place in the chapter: 1, 2, 3 without gaps.</summary>
    public int excuteSort;
    public int triggerType;
    public int triggerParam;

    /// <summary>Empty lets the game show through.</summary>
    public string backGround = "";
    public int openEffectType;
    public int jumpType;

    /// <summary>Seconds that a timed step stays.</summary>
    public int jumpParam;

    /// <summary>The actors; the next four lists have a value for each.</summary>
    public List<string>? artRes;
    public List<string>? artStates;
    public List<string>? pointNames;

    /// <summary>A list of texts such as "20_-10".</summary>
    public List<string>? pointOffset;
    public List<string>? isTurn;
    public List<string> artGrays = [];
    public List<string> playOutAnimation = [];
    public List<string> clearPoint = [];
    public string RName = "";
    public string LName = "";
    public string note = "";
    public string desContent = "";
    public string audio = "";
    public string bgm = "";

    public override int GetID() => id;
}

public enum ChapterJumpType
{
    Click = 1,
    WaitTime = 2,
}

/// <summary>Effects that the table can name. The game opens all chapters in the same way.</summary>
public enum OpenChapterEffectType
{
    Normal = 1,
    BlackOut = 2,
    WhiteIn = 3,
    Openning = 4,
}
