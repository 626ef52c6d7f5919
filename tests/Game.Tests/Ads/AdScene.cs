using Engine;
using Game.Ads;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Ads;

/// <summary>A player at level 60, with the real provider and a clock that the test moves.</summary>
public abstract class AdScene : Scene
{
    protected AdScene()
    {
        Clock.StopAt(new DateTime(2040, 3, 1, 22, 0, 0, DateTimeKind.Utc));
        StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = 59;
        Host.Step(5);
    }

    protected static AdLogicManager Gate => AdLogicManager.Instance;

    protected static UserGroupModel Group => UserGroupModel.Instance;

    protected static GameObject? Advert => UIRoot.Instance.Node.GetBelow<AdvertScreen>().FirstOrDefault()?.Node;

    /// <summary>Then the next one is loaded, too.</summary>
    protected static void WatchToItsEnd() => Host.Step(AdvertScreen.Seconds + 4);
}
