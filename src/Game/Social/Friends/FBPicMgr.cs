using Sdk.Core;

namespace Game.Social;

/// <summary>Portraits by a friend's id, from the host that the settings name.</summary>
public sealed partial class FBPicMgr : Manager<FBPicMgr>
{
    /// <summary>The address of a portrait, with "{0}" for the friend's id; empty when there is no host.</summary>
    public string fbAvatarUrl { get; set; } =
        ConfigurationController.Instance.PortraitHost is { Length: > 0 } host
            ? host + "/{0}/picture?width=84&height=84&type=normal"
            : "";

    public string GetFacebookPicUrl(string? id) =>
        string.IsNullOrEmpty(id) ? "" : fbAvatarUrl.Replace("{0}", Uri.EscapeDataString(id), StringComparison.Ordinal);
}
