namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Sockets
{
    /// <summary>A button in the settings that leads to a window: the key of its text, and the window's path.</summary>
    public void InSettings(string text, string window) => SettingsLinks.Add((text, window));
}
