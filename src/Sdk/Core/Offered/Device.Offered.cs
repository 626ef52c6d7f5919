namespace Sdk.Core;

public sealed partial class Device
{
    /// <summary>Takes back the last addition of the action.</summary>
    public void RemoveBackButtonCallback(Action action) => BackButtonCallbacks -= action;
}
