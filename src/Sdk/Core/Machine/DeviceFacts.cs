using System.Globalization;
using System.Runtime.InteropServices;
using Engine;
using Engine.Data;

namespace Sdk.Core;

/// <summary>Facts about the computer that the game runs on. Tests set their own in <see cref="DeviceHelper.Facts"/>.</summary>
public class DeviceFacts
{
    private const string IdKey = "DeviceIdentifier";

    private static readonly Dictionary<string, string> Languages = (
        "af Afrikaans ar Arabic be Belarusian bg Bulgarian bn Bengali ca Catalan cs Czech da Danish de German el Greek "
        + "en English es Spanish et Estonian eu Basque fa Persian fi Finnish fo Faroese fr French ga Irish gl Galician "
        + "he Hebrew hi Hindi hr Croatian hu Hungarian id Indonesian is Icelandic it Italian ja Japanese ko Korean "
        + "lt Lithuanian lv Latvian ms Malay nb Norwegian nl Dutch nn Norwegian no Norwegian pl Polish pt Portuguese "
        + "ro Romanian ru Russian sk Slovak sl Slovenian sr Serbian sv Swedish th Thai tr Turkish uk Ukrainian "
        + "vi Vietnamese zh Chinese"
    )
        .Split(' ')
        .Chunk(2)
        .ToDictionary(static pair => pair[0], static pair => pair[1]);

    public virtual string OSName => RuntimeInformation.OSDescription;

    /// <summary>The English name of the language.</summary>
    public virtual string SystemLanguage => Languages.GetValueOrDefault(Host.Device.Language, "Unknown");

    /// <summary>As it was when somebody first asked, like "1920 x 1080 @ 60Hz".</summary>
    public virtual string Resolution =>
        field ??= string.Create(
            CultureInfo.InvariantCulture,
            $"{Host.Device.ScreenSize.X:0} x {Host.Device.ScreenSize.Y:0} @ {Host.Device.RefreshRate:0}Hz"
        );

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
