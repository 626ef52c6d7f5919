namespace Game.Debug;

/// <summary>For scripts: the game itself does not call it.</summary>
public static class DebugStaticCmd
{
    public static void QiutApp() => DebugCmdExecute.QuitApp();
}
