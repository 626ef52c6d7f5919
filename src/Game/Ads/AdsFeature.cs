using Game.Frame;
using Sdk.Plugins;

namespace Game.Ads;

/// <summary>Videos for rewards, a rare advert between levels, and the offer to be rid of those.</summary>
public sealed class AdsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
        {
            SDK.GetInstance().AdNetwork = new HouseAdNetwork { Screen = AdvertScreen.Show };
            AdLogicManager.Instance.Init();
        });
        game.AtStart("plug-ins", static () => SDK.GetInstance().Initialize(isLowPowerDevice: false));
        game.AtStart("videos", static () => UserGroupModel.Instance.InitUserGroupModule());
    }
}
