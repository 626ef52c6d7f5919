using Game.Common;
using Game.Config.Hotel;
using Sdk.Plugins;

namespace Game.Hotel;

/// <summary>Plays the sounds and vibrations for what happens on a floor.</summary>
internal sealed class HotelSounds
{
    private const float EndFades = 0.5f;

    private static readonly string[] Ends = ["sfx_ui_Failed", "sfx_Level_Yeah", "sfx_Level_Failed"];

    private readonly Dictionary<HotelBaseComponent, int> workNoises = [];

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
            case HappeningKind.WorkNoise when happening.Amount == 1:
                workNoises[happening.Where!] = Audio.PlaySound("sfx_Level_Make", loop: true);
                break;
            case HappeningKind.WorkNoise:
                Audio.StopSoundById(workNoises[happening.Where!]);
                break;
            case HappeningKind.Haptic:
                HapticsManager.Haptics(happening.Amount == 1 ? HapticTypes.Medium : HapticTypes.Light);
                break;
        }
    }

    /// <summary>Music and effects wait while a second chance is offered.</summary>
    public static void Wait() => Audio.PauseAll();

    /// <summary>A level's end has music of its own; the hotel's waits until the player goes on.</summary>
    public static void End(bool won)
    {
        Audio.PauseAllMusic();
        Audio.StopAllSound();
        Audio.PlaySound(won ? "sfx_Level_Yeah" : "sfx_Level_Failed");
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
