using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// <summary>The loudspeakers: SDL follows the player from one device to the next.</summary>
internal static unsafe class SoundDevice
{
    private static readonly float[] Buffer = new float[8192];

    /// <summary>False when the machine has no sound.</summary>
    public static bool TryOpen()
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
        if (stream is not null)
            return SDL_ResumeAudioStreamDevice(stream);
        Log.Info($"No sound: {SDL_GetError()}");
        return false;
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
