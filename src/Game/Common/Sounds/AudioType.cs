namespace Game.Common;

/// <summary>The two kinds of what can be heard.</summary>
public enum AudioType
{
    MUSIC = 0,
    SOUND = 1,
}
