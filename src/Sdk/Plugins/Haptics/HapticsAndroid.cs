using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Plays each kind as a waveform. A desktop has no motor, so it is recorded by the <see cref="PlatformRecorder"/>.
/// </summary>
public sealed class HapticsAndroid : HapticsBase
{
    public const string Service = "haptics";

    private const long UnknownMilliseconds = 200;

    private static readonly Pulse Start = new(0, 0);
    private static readonly Pulse Gap = new(20, 0);
    private static readonly Pulse Light = new(20, 40);
    private static readonly Pulse Medium = new(40, 120);
    private static readonly Pulse Heavy = new(80, 255);

    private static readonly Dictionary<HapticTypes, Pulse[]> Patterns = new()
    {
        [HapticTypes.Selection] = [Light],
        [HapticTypes.Success] = [Start, Light, Gap, Heavy],
        [HapticTypes.Warning] = [Start, Heavy, Gap, Medium],
        [HapticTypes.Failure] = [Start, Medium, Gap, Medium, Gap, Heavy, Gap, Light],
        [HapticTypes.Light] = [Start, Light],
        [HapticTypes.Medium] = [Start, Medium],
        [HapticTypes.Heavy] = [Start, Heavy],
    };

    /// <summary>Always true, also when it was set up already.</summary>
    public override bool Init()
    {
        if (base.Init())
        {
            IsHapticsSupported = DeviceHelper.Facts.CanVibrate;
            Avaiable = IsHapticsSupported;
        }
        return true;
    }

    /// <summary>Always true, also when it was not set up.</summary>
    public override bool Release()
    {
        base.Release();
        return true;
    }

    public override void Vibrate(long milliseconds) => Play("vibrate", $"{milliseconds} ms");

    public override void Haptics(HapticTypes type)
    {
        if (Patterns.TryGetValue(type, out var pattern))
            Play($"{type}", string.Join(' ', pattern.Select(static pulse => $"{pulse.Milliseconds}:{pulse.Amplitude}")));
        else if (type != HapticTypes.None)
            Vibrate(UnknownMilliseconds);
    }

    private void Play(string name, string details)
    {
        if (Avaiable)
            PlatformRecorder.Instance.Record(Service, name, details);
    }

    // The amplitude runs from 0, still, to 255.
    private sealed record Pulse(int Milliseconds, int Amplitude);
}
