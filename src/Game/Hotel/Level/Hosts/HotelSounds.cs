using Engine.Animation;
using Game.Common;
using Game.Config.Hotel;
using Sdk.Plugins;

namespace Game.Hotel;

/// <summary>Plays the sounds and vibrations for what happens on a floor.</summary>
internal sealed class HotelSounds
{
    private const float HushSeconds = 3;
    private const float WorkFades = 0.05f;

    private int workNoise = -1;
    private bool hushed;
    private Tween? silence;

    private static AudioManager Audio => AudioManager.Instance;

    public void Play(Happening happening)
    {
        switch (happening.Kind)
        {
            case HappeningKind.Sound:
                Audio.PlaySound(happening.Name);
                break;
            case HappeningKind.Voice
                when HotelConfigManager.Instance.CharacterSoundConfigMap.TryGetValue(
                    happening.Name.ToLowerInvariant(),
                    out var voice
                ):
                Audio.PlaySound(happening.Amount == 1 ? voice.HappySound : voice.AngrySound);
                break;
            case HappeningKind.WorkNoise:
                // It goes on unheard while nobody works: each order is heard with another part of it.
                if (happening.Amount == 1 && Audio.GetSoundAudio(workNoise) is null)
                    workNoise = Audio.PlaySound("sfx_Level_Make", loop: true);
                Audio.GetSoundAudio(workNoise)?.SetVolume(happening.Amount, WorkFades);
                break;
            case HappeningKind.Haptic:
                HapticsManager.Haptics(HapticTypes.Light);
                break;
        }
    }

    public void EndWork() => Audio.StopSoundById(workNoise);

    /// <summary>Turns the music down while the last sound of the level plays.</summary>
    public void Hush()
    {
        hushed = true;
        Audio.SetMusicEnable(false);
        silence?.Kill();
        silence = Tweens.Delay(HushSeconds, GoOn);
    }

    public void GoOn()
    {
        if (hushed)
            Audio.SetMusicEnable(true);
        hushed = false;
    }
}
