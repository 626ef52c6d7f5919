using Game.Common;
using Game.Config.Hotel;
using Sdk.Plugins;

namespace Game.Hotel;

/// <summary>Plays the sounds and vibrations for what happens on a floor.</summary>
internal sealed class HotelSounds
{
    private const float WorkFades = 0.05f;
    private const float EndFades = 0.5f;

    private static readonly string[] Ends = ["sfx_ui_Failed", "sfx_Level_Yeah", "sfx_Level_Failed"];

    private int workNoise = -1;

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
                HapticsManager.Haptics(happening.Amount == 1 ? HapticTypes.Medium : HapticTypes.Light);
                break;
        }
    }

    public void EndWork() => Audio.StopSoundById(workNoise);

    /// <summary>Music and effects wait while a second chance is offered.</summary>
    public static void Wait() => Audio.PauseAll();

    /// <summary>A level's end has music of its own; the hotel's waits until the player goes on.</summary>
    public static void End()
    {
        Audio.PauseAllMusic();
        Audio.StopAllSound();
    }

    /// <summary>What waits goes on, and what has been heard meanwhile fades out.</summary>
    public static void GoOn()
    {
        FadeEnd();
        Audio.ResumeAll();
    }

    /// <summary>Fades out the music of the level's end, as before a video, after which the hotel's goes on.</summary>
    public static void FadeEnd()
    {
        foreach (var end in Ends)
            Audio.GetSoundAudio(end)?.FadeOut(EndFades);
    }
}
