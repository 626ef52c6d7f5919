namespace Engine;

/// <summary>Facts and services of the machine. The window fills them; tests put their own.</summary>
public class Device
{
    /// <summary>Network state as the game may assume it.</summary>
    public virtual bool IsOnline => true;

    /// <summary>Language of the system, as "en".</summary>
    public virtual string Language => "en";

    /// <summary>Size of the screen in pixels.</summary>
    public virtual Vector2 ScreenSize => Screen.Size;

    /// <summary>How many pictures the screen shows in a second.</summary>
    public virtual float RefreshRate => 60;

    /// <summary>Text of the clipboard.</summary>
    public virtual string Clipboard { get; set; } = "";

    /// <summary>Opens an address in the browser.</summary>
    public virtual void OpenUrl(string address) => Log.Info($"Would open {address}");

    /// <summary>
    /// Shows a file that the game wrote, in the program that the player uses for such files. False without one.
    /// </summary>
    public virtual bool OpenFile(string path)
    {
        Log.Info($"Would open {path}");
        return true;
    }
}
