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
    // Milliseconds between two looks for the server.
    private const int Pause = 2000;

    private static readonly float[] Buffer = new float[8192];

    // Held while SDL opens or closes the device, for which a server may need seconds.
    private static readonly Lock Gate = new();
    private static bool isOpen;
    private static bool isReturning;

    /// <summary>False when the machine has no sound.</summary>
    public static bool TryOpen()
    {
        lock (Gate)
        {
            // With SDL's usual half of that a busy machine crackles.
            SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
            isOpen = isOpen || TryOpenStream();
            if (!isOpen)
                Log.Info($"No sound: {SDL_GetError()}");
            return isOpen;
        }
    }

    /// <summary>Called when a device has gone. If it was the last one, the sound returns as soon as the server does.</summary>
    public static void FindAgain()
    {
        if (!Interlocked.Exchange(ref isReturning, true))
            new Thread(WaitForServer) { IsBackground = true, Name = "Return of the sound" }.Start();
    }

    /// <summary>Closes the device as the game ends; false when the server does not answer.</summary>
    public static bool TryClose()
    {
        Volatile.Write(ref isReturning, false);
        return Task.Run(static () =>
            {
                lock (Gate)
                {
                    SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
                    isOpen = false;
                }
            })
            .Wait(500);
    }

    private static void WaitForServer()
    {
        Thread.Sleep(Pause);
        // By now SDL has found another device, if there is one.
        using (var left = SDL_GetAudioPlaybackDevices())
            if (left is { Count: > 0 })
            {
                Volatile.Write(ref isReturning, false);
                return;
            }
        Log.Info("The sound device has gone");
        var driver = SDL_GetCurrentAudioDriver() ?? "";
        while (!TryReturn(driver))
            Thread.Sleep(Pause);
    }

    private static bool TryReturn(string driver)
    {
        lock (Gate)
        {
            // The game has ended.
            if (!Volatile.Read(ref isReturning))
                return true;
            // Any other driver would take the card away from the server.
            if (!TryOpenWith(driver))
            {
                // Nobody hears it, but sounds go on and end.
                TryOpenWith("dummy");
                return false;
            }
            Volatile.Write(ref isReturning, false);
        }
        Log.Info("The sound has returned");
        return true;
    }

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
