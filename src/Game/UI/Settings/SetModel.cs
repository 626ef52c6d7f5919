using Game.Common;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.UI;

/// <summary>The player's switches; they are saved with the progress and act at once.</summary>
public sealed class SetModel : Singletion<SetModel>
{
    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    public bool MusicClose
    {
        get => Hotel.MusicClose;
        set
        {
            Hotel.MusicClose = value;
            AudioManager.Instance.MusicClose = value;
        }
    }

    public bool SoundClose
    {
        get => Hotel.SoundEffectClose;
        set
        {
            Hotel.SoundEffectClose = value;
            AudioManager.Instance.SoundClose = value;
        }
    }

    /// <summary>Kept for devices that can vibrate.</summary>
    public bool ShakeEnable
    {
        get => Hotel.ShakeEnable;
        set
        {
            Hotel.ShakeEnable = value;
            HapticsManager.Active = value;
        }
    }

    /// <summary>True once the game has asked the player for a name.</summary>
    public bool FirstChangeName
    {
        get => Hotel.FirstChangeName;
        set => Hotel.FirstChangeName = value;
    }

    /// <summary>Passes the saved switches on to the sound.</summary>
    public void Init()
    {
        AudioManager.Instance.MusicClose = Hotel.MusicClose;
        AudioManager.Instance.SoundClose = Hotel.SoundEffectClose;
    }
}
