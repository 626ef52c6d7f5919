using Engine;

namespace Game.Hotel;

/// <summary>One step of a world lesson: what is shown, and what a touch does.</summary>
public sealed record HotelWorldGuideData
{
    public HotelWorldGuideStepEnum step;
    public GameObject? target;
    public Action? callbackInside;
    public Action? callbackOutside;
    public Action? postCallback;

    /// <summary>For scripts. The game never calls it: a target that stays away ends the lesson.</summary>
    public Action? timeoutCallback;

    /// <summary>Undoes what was put on the screen for this step, however it ends.</summary>
    public Action? callbackHidden;

    /// <summary>The row of the sheet "tutorial" that has the words; -1 for none.</summary>
    public int tutorialId = -1;
    public int subStep;
    public bool showMask = true;
    public bool showArrow = true;
    public bool forceGuide = true;
    public bool isSave = true;
    public bool hasCircle;
    public bool isTransparent;
    public bool arrowPointFromLeft2Right;
    public bool canTouchAnywhere2FinishCurrentSubStep;
    public float maxWaitTime = 30;
    public float npcScale = 1;

    /// <summary>A round hole's radius is this share of the target's longer side, and the offset.</summary>
    public float radiusScale = 0.5f;
    public float radiusOffset;
    public Vector2 HoleMarginPos;

    /// <summary>The width of the hole's soft edge.</summary>
    public int gradient = 40;

    public bool rectMask;

    /// <summary>Zero for the size of the target.</summary>
    public Vector2 rectSize;

    /// <summary>The ring's shift on the canvas, and the finger's in world units.</summary>
    public float offsetX;
    public float offsetY;
    public float arrowOffsetX;
    public float arrowOffsetY;

    /// <summary>Seconds before hole and finger come.</summary>
    public float DelaySetTarget = -1;

    /// <summary>The next step waits for a window to call <see cref="HotelWorldGuideManager.CheckContinue"/>.</summary>
    public bool waitNextUI;

    /// <summary>When the target is missing, the lesson does the step itself.</summary>
    public bool mayPassOver;

    /// <summary>For partners: false when the step leads away from home.</summary>
    public bool ContinueCheck = true;

    /// <summary>A picture speaks in place of the pelican.</summary>
    public bool ActivityNpcSay;
    public string ActivityNpcAtlas = "";
    public string ActivityNpcSpriteName = "";
}
