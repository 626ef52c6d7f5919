/*
 * Starts the tuner at the first Initialize, ignores later calls, and from then on logs each
 * telemetry upload.
 */
using Engine;

namespace Sdk.Plugins;

/// <summary>Starts the performance tuner, once, and logs what it sends.</summary>
public sealed class APTPlugin(ITuner tuner) : IServiceProvider
{
    public const string Service = "tuner";

    private bool init;

    public ITuner Tuner { get; } = tuner;

    public void Initialize()
    {
        if (init)
            return;
        // Set before Start, so if that throws, a later call does not try again.
        init = true;
        m_PluginDefine = new("", Constants.APT, "1.0");
        // A null code only skips this log line; uploads are followed all the same.
        if (Tuner.Start() is { } code)
            Log.Info($"[APTPlugin] Android Performance Tuner started with code: {code}");
        Tuner.TelemetryUploaded += OnTelemetryUploaded;
    }

    /// <summary>It runs as long as the game.</summary>
    public override void DisposePlugin(string pluginName) => throw new NotImplementedException();

    private static void OnTelemetryUploaded(string requestName) =>
        Log.Info($"[APTPlugin] Telemetry uploaded with request name: {requestName}");
}
