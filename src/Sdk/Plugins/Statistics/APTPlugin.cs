using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>The service that hears how fast the game runs.</summary>
public sealed class APTPlugin : IServiceProvider
{
    public const string Service = "tuner";

    private bool init;

    public void Initialize()
    {
        if (init)
            return;
        (init, m_PluginDefine) = (true, new("", Constants.APT, "1.0"));
        PlatformRecorder.Instance.Record(Service, "start");
    }

    public void OnTelemetryUploaded(string requestName) =>
        DebugUtil.Log("[APTPlugin] Telemetry uploaded with request name: {0}", requestName);
}
