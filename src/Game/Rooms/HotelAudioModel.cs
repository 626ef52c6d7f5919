using Engine.Animation;
using Game.Common;
using Game.Frame;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>Plays the sounds of decorating when the events of the rooms come.</summary>
public sealed class HotelAudioModel : Singletion<HotelAudioModel>
{
    private const string Wall = "sfx_room_decor_selectedwall";

    // In the show of a finished room, the time from a piece's turn until it lands.
    private const float Fall = 1;

    private static readonly (string Event, string Sound)[] Plain =
    [
        (EventEnum.ONOpenSelectPanel, "sfx_room_decor_appear"),
        (EventEnum.OnFlyReputationExp, "sfx_ui_Common_Score"),
        (EventEnum.OnFlyReputationExpAttach, "sfx_ui_Common_Score_down"),
        (EventEnum.OnRoomClean, "sfx_room_decor_Clean"),
        (EventEnum.OnRoomCompleteFlashLight, "sfx_room_decor_Complete03_light"),
        (EventEnum.OnDecoSelectChange, "sfx_ui_Common_ClickButton"),
        (EventEnum.OnFlyStar, "sfx_ui_Common_Star"),
        (EventEnum.OnFlyStarOver, "sfx_ui_Common_Star_down"),
    ];

    // Seconds in which the music of a show that was left ends.
    private const float ShowFades = 0.5f;

    private readonly EventListeners events = new();
    private int showMusic = -1;

    public void Init()
    {
        DeInitAudioEvent();
        InitAudioEvent();
    }

    public void InitAudioEvent()
    {
        foreach (var (name, sound) in Plain)
            events.Add(name, _ => Play(sound));
        events.Add(EventEnum.OnRoomCompleteShow, OnRoomCompleteShow);
        events.Add<string>(EventEnum.OnRoomCompleteWholeSound, Play);
        events.Add(EventEnum.OnSelectComfirm, OnSelectConfirm);
        events.Add(EventEnum.OnRoomCompleteItemDrop, OnItemDrop);
    }

    /// <summary>From now on the events are silent.</summary>
    public void DeInitAudioEvent() => events.RemoveAll();

    /// <summary>Fades out what a show that was left has not played of its music.</summary>
    public void EndShow() => AudioManager.Instance.GetSoundAudio(showMusic)?.FadeOut(ShowFades);

    // The show has music of its own, as long as itself.
    private void OnRoomCompleteShow(BaseEvent message)
    {
        AudioManager.Instance.PauseAllMusic();
        showMusic = AudioManager.Instance.PlaySound("sfx_room_decor_Complete01_show");
    }

    // Both events tell whether it is a wall or floor, and in which room; the second may come without the room. What does not fit
    // makes no sound.
    private static void OnSelectConfirm(BaseEvent message)
    {
        if (message.datas is [true, ..])
            Play(Wall);
        else if (message.datas is [false, int room, ..])
            Play(room == 1 ? "sfx_room_decor_selected_8001" : "sfx_room_decor_selected");
    }

    private static void OnItemDrop(BaseEvent message)
    {
        if (message.datas is [true] or [true, int, ..])
            Play(Wall);
        // The first room has one sound for all its pieces, so they make none one by one.
        else if (message.datas is [false] or [false, int and not 1, ..])
            Tweens.Delay(Fall, static () => Play("sfx_room_decor_Complete02_drop"));
    }

    private static void Play(string sound) => AudioManager.Instance.PlaySound(sound);
}
