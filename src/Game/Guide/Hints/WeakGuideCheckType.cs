namespace Game.Guide;

/// <summary>What has changed at home.</summary>
public enum WeakGuideCheckType
{
    WindowChange = 0,
    BubbleChange = 1,
    CheckChainEnd = 2,
}
