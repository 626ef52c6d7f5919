using Engine.Audio;

namespace Game.Common;

/// <summary>One effect while it plays; afterwards nothing here does anything.</summary>
public sealed record Audio(int audioID)
{
    public void Stop() => Sound.Stop(audioID);

    public void Pause() => Sound.PauseEffect(audioID, true);

    public void Resume() => Sound.PauseEffect(audioID, false);

    public void SetPitch(float pitch) => Sound.SetPitch(audioID, pitch);

    public void SetVolume(float volume, float fadeSeconds) => Sound.SetVolume(audioID, volume, fadeSeconds);
}
