namespace Sdk.Plugins;

public sealed partial class AdsUnitDefine
{
    private string? key;

    public string GetKey() => key ??= $"{m_PluginParam}@{m_PluginName}";

    /// <summary>For a wall of offers: called with whether it opens, and with how it ended.</summary>
    public Action<bool>? show_pre_callback { get; init; }
    public Action<bool>? show_post_callback { get; init; }
    public int m_wait_request_millisecond { get; init; }

    public string m_Placement { get; init; } = "";
}
