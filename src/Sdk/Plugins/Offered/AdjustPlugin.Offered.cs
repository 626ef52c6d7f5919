/*
 * Sends events by token through Send, and hands out the invite code and attribution held in the
 * plug-in's fields, either of which may be null.
 */
namespace Sdk.Plugins;

public sealed partial class AdjustPlugin
{
    public void TrackEventWithToken(string eventToken) => Send("event", eventToken);

    /// <summary>A computer has no advertising id.</summary>
    public string GetIdfa() => "";

    public string? GetInviteCode() => inviteCode;

    public AdjustAttribution? GetAdjustAttribution() => attributionData;
}
