namespace Game.Debug;

public static partial class GUITools
{
    /// <summary>False, because the game runs in no editor.</summary>
    public static bool IsInEditor() => false;

    /// <summary>For tools that must be prepared before each object. Those of the game need nothing.</summary>
    public static void Setup() { }

    public static IDisposable VerticalScope() => Gui.Current.Vertical();
}
