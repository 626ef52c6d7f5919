namespace Game.Common;

/// <summary>The platform as tables and the server know it, whatever machine runs the game.</summary>
public static class RunOSType
{
    public static bool IsAndroid => true;

    public static bool IsEditor => false;

    public static bool IsIOS => false;
}
