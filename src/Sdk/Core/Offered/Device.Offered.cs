namespace Sdk.Core;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Device
{
    /// <summary>Takes back the last addition of the action.</summary>
    public void RemoveBackButtonCallback(Action action) => BackButtonCallbacks -= action;
}
