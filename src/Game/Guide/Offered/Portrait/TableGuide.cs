using Sdk.Core;

namespace Game.Guide;

/// <summary>One step of a lesson that points at things: when it begins, what it says, and what can be touched.</summary>
public sealed class TableGuide : TableBase
{
    public int id;
    public string guideId = "";
    public bool saveFlag;
    public string saveGroup = "";
    public int triggerPosition;
    public string triggerParam = "";
    public int actionTrigger;
    public string actionParam = "";

    /// <summary>Blocks even the targets.</summary>
    public bool blockAll;

    /// <summary>A <see cref="GuideTargetType"/> for each target, with its parameter at the same place of the next list.</summary>
    public List<int> targetTypes = [];
    public List<string> targetParams = [];

    /// <summary>Leaves the screen light.</summary>
    public bool clearMask;
    public List<int> handsGuide = [];
    public int arrowPos;
    public string textGuide = "";
    public string npcName = "";
    public string bi = "";
    public string desc = "";

    public override int GetID() => id;
}
