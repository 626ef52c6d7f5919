namespace Game.Guide;

/// <summary>The kinds of change at home.</summary>
public enum WeakGuideCheckType
{
    WindowChange = 0,
    BubbleChange = 1,
    CheckChainEnd = 2,
}
