namespace Game.Config;

// Nothing in the game itself calls this: it is for scripts and partners.
public sealed partial class LocalizationManager
{
    public void ForceShowKey() => ShowsKeys = true;
}
