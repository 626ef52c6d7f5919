using Engine.Audio;
using Sdk.Core;

namespace Game.Common;

/// <summary>Keeps effects ready that must not come late. Music is read while it plays, so nothing of it is kept.</summary>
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
