namespace Game.Debug;

// Nothing in the game itself calls these: they are for scripts and partners.
public static partial class GUITools
{
    /// <summary>False, because the game runs in no editor.</summary>
    public static bool IsInEditor() => false;

    public static IDisposable VerticalScope() => Gui.Current.Vertical();
}
