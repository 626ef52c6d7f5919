using Game.Config.PlayerGroups;

namespace Game.Config.AdGroups;

// Nothing in the game itself reads these sheets: it has its own in the file of the player groups.

/// <summary>The terms of a place for videos, for which the game reads "usergroupadreward".</summary>
public sealed class AdReward : VideoTerms
{
    public int UserGroup; // unread
}

/// <summary>The same for adverts between levels, instead of "usergroupadinterstitial".</summary>
public sealed class AdInterstitial : AdvertTerms
{
    public string Enumdesc = ""; // unread
    public int UserGroup; // unread
}

/// <summary>The same for the video balloon, instead of "usergroupballoonreward".</summary>
public sealed class BalloonReward : BalloonGift
{
    public int UserGroup;
    public string Describe = ""; // unread
}

public sealed class CardPassUserGroup // unread
{
    public int Id;
    public int UserGroup;
    public float SceneCardCheat;
    public float Recheat;
    public float Recheat2;
    public int CheatBaseCount;
}
