using Game.Config;
using Game.Frame;
using Game.UI;
using Sdk.Assets;
using Sdk.Network;

namespace Game.App;

/// <summary>Prepares language, account and settings, for a program that shows the hotel game alone.</summary>
public sealed class CookingSubSystem : GlobalSystem<CookingSubSystem>, IInitable, IStart, IUpdatable
{
    public bool IsInit { get; private set; }

    public void Start()
    {
        LocalizationManager.Instance.MatchLanguage();
        AccountManager.Instance.Init();
        SetModel.Instance.Init();
        ResourcesManager.Instance.SetAlwaysCache(false);
        IsInit = true;
    }

    // The hotel game runs in its own scene.

    public void Init() { }

    public void Release() { }

    public void Update(float deltaTime) { }
}
