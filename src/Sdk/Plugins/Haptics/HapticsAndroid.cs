using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Plays each kind as a waveform. A desktop has no motor, so it is recorded by the <see cref="PlatformRecorder"/>.
/// </summary>
public sealed class HapticsAndroid : HapticsBase
{
    public const string Service = "haptics";

    /// <summary>Milliseconds.</summary>
    public const long DurationLight = 20;
    public const long DurationMedium = 40;
    public const long DurationHeavy = 80;

    /// <summary>From 0, still, to 255.</summary>
    public const int AmplitudeLight = 40;
    public const int AmplitudeMedium = 120;
    public const int AmplitudeHeavy = 255;

    private const long UnknownMilliseconds = 200;

    private static readonly Pulse Start = new(0, 0);
    private static readonly Pulse Gap = new(DurationLight, 0);
    private static readonly Pulse Light = new(DurationLight, AmplitudeLight);
    private static readonly Pulse Medium = new(DurationMedium, AmplitudeMedium);
    private static readonly Pulse Heavy = new(DurationHeavy, AmplitudeHeavy);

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
            // No warning: a computer without a motor is in good order.
            if (!Avaiable)
                Log.Info("cannot init haptics:this device has no motor");
        }
        return true;
    }

    /// <summary>Always true, also when it was not set up.</summary>
    public override bool Release()
    {
        if (base.Release())
            Avaiable = false;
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

    private sealed record Pulse(long Milliseconds, int Amplitude);
}
