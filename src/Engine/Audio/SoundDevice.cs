using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// <summary>
/// The loudspeakers. SDL follows the player from one device to the next, but not to a sound server that was started anew.
/// </summary>
internal static unsafe class SoundDevice
{
    private static readonly float[] Buffer = new float[8192];

    // Held while SDL opens or closes the device, for which a server may need seconds.
    private static readonly Lock Gate = new();
    private static bool isOpen;
    private static bool hasRead;

    /// <summary>Whether a first device can still be plugged in: the machine has a driver for it.</summary>
    public static bool MayCome => SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;

    /// <summary>False when the machine has no sound now.</summary>
    public static bool TryOpen()
    {
        lock (Gate)
        {
            if (isOpen)
                return true;
            var isFirst = !MayCome;
            if (!isFirst)
            {
                if (!HasDevice)
                    return false;
                // A device that was plugged in becomes the usual one only as SDL begins.
                SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            }
            else
                HushAlsa();
            // With SDL's usual half of that a busy machine crackles.
            SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
            isOpen = TryOpenStream();
            if (isOpen)
                new Thread(Watch) { IsBackground = true, Name = "Watch over the sound device" }.Start();
            else if (isFirst)
                Log.Info($"No sound: {SDL_GetError()}");
            return isOpen;
        }
    }

    /// <summary>Closes the device as the game ends; false when the server does not answer.</summary>
    public static bool TryClose() =>
        Task.Run(static () =>
            {
                lock (Gate)
                {
                    SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
                    isOpen = false;
                }
            })
            .Wait(500);

    /// <summary>Looks every two seconds whether the device is still there, and opens it anew until it is.</summary>
    private static void Watch()
    {
        var driver = SDL_GetCurrentAudioDriver() ?? "";
        var isGone = false;
        while (true)
        {
            Thread.Sleep(2000);
            lock (Gate)
            {
                if (!isOpen)
                    return;
                if (!isGone && IsAlive())
                    continue;
                if (!isGone)
                    Log.Info("The sound device has gone");
                // Any other driver would take the card away from the server.
                isGone = !TryOpenWith(driver);
                if (!isGone)
                    Log.Info("The sound has returned");
                // Nobody hears it, but sounds go on and end.
                else
                    TryOpenWith("dummy");
            }
        }
    }

    // Without its server, PulseAudio has no devices left, and PipeWire asks for no more samples.
    private static bool IsAlive() => Interlocked.Exchange(ref hasRead, false) && HasDevice;

    private static bool HasDevice
    {
        get
        {
            using var devices = SDL_GetAudioPlaybackDevices();
            return devices is { Count: > 0 };
        }
    }

    // Where there is no card, ALSA fills the terminal with complaints at each try.
    private static void HushAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var alsa))
            (
                (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)
                    NativeLibrary.GetExport(alsa, "snd_lib_error_set_handler")
            )(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format) { }

    private static bool TryOpenWith(string driver)
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        return TryOpenStream();
    }

    private static bool TryOpenStream()
    {
        var form = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Mixer.Rate,
        };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0)
            : null;
        return stream is not null && SDL_ResumeAudioStreamDevice(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint _, SDL_AudioStream* stream, int bytes, int __)
    {
        Volatile.Write(ref hasRead, true);
        // Eight bytes are one sample for the left and one for the right.
        for (var left = (bytes + 7) / 8 * 2; left > 0; )
        {
            var part = Buffer.AsSpan(0, Math.Min(left, Buffer.Length));
            Sound.Read(part);
            fixed (float* samples = part)
                SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }
}
