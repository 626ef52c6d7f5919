using System.Globalization;
using System.Runtime.InteropServices;
using Engine;
using Engine.Data;

namespace Sdk.Core;

/// <summary>Facts about the computer that the game runs on. Tests set their own in <see cref="DeviceHelper.Facts"/>.</summary>
public class DeviceFacts
{
    private const string IdKey = "DeviceIdentifier";

    public virtual string OSName => RuntimeInformation.OSDescription;

    public virtual string SystemLanguage => Host.Device.Language == "en" ? "English" : Host.Device.Language;

    public virtual Version AppVersion { get; } = typeof(DeviceFacts).Assembly.GetName().Version!;

    public virtual int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public virtual string DeviceModel => $"{RuntimeInformation.OSArchitecture} computer";

    public virtual string ProcessorType => $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores";

    public virtual string DeviceType => "Desktop";

    /// <summary>Only phones and tablets are ever too weak for full quality.</summary>
    public virtual bool IsMobile => false;

    /// <summary>The processor's speed; 0 when it is unknown.</summary>
    public virtual int ProcessorMegahertz => 0;

    /// <summary>False on a desktop; the developer menu can set it.</summary>
    public bool CanVibrate { get; set; }

    /// <summary>A desktop has no advertising id.</summary>
    public virtual string AdvertisingIdentifier => "";

    /// <summary>A random name for this installation, made on first use. It says nothing about the machine or its owner.</summary>
    public virtual string UniqueIdentifier
    {
        get
        {
            if (!Preferences.HasKey(IdKey))
                Preferences.SetString(IdKey, Guid.NewGuid().ToString("N", CultureInfo.InvariantCulture));
            return Preferences.GetString(IdKey);
        }
    }
}
