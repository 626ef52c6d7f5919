namespace Game.Debug;

/// <summary>Commands of the console that need no options.</summary>
public static class DebugStaticCmd
{
    [Option("System", "Quit the game")]
    public static void QiutApp() => DebugCmdExecute.QuitApp();
}
