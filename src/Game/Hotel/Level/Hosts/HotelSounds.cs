using Engine.Animation;
using Game.Common;
using Game.Config.Hotel;
using Sdk.Plugins;

namespace Game.Hotel;

/// <summary>Plays the sounds and vibrations for what happens on a floor.</summary>
internal sealed class HotelSounds
{
    private const float HushSeconds = 3;

    private int? workNoise;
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
                if (workNoise is { } playing)
                    Audio.StopSoundById(playing);
                workNoise = happening.Amount == 1 ? Audio.PlaySound("sfx_Level_Make", loop: true) : null;
                break;
            case HappeningKind.Haptic:
                HapticsManager.Haptics(HapticTypes.Light);
                break;
        }
    }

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
