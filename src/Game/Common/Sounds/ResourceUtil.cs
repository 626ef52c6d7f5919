using Engine.Audio;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Loads sound effects ahead, so that they play without delay. Music is read while it plays and needs no loading.
/// </summary>
public sealed class ResourceUtil : Singletion<ResourceUtil>
{
    public void PreLoadSoundResToCache(AudioType type, string audioName)
    {
        if (type == AudioType.SOUND)
            Sound.Preload(audioName);
    }

    public void RemoveSoundResFromCache(AudioType type, string audioName)
    {
        if (type == AudioType.SOUND)
            Sound.Forget(audioName);
    }
}
