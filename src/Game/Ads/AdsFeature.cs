using Game.Config;
using Game.Config.AdGroups;
using Game.Config.PlayerGroups;
using Game.Frame;
using Game.UI;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>Videos for rewards, a rare advert between levels, and the offer to be rid of those.</summary>
[After("Cards", because: "Her level says whether she was told of the offer.")]
public sealed class AdsFeature : Feature
{
    private const int ButtonOrder = 90;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
        {
            var services = SDK.GetInstance();
            services.AdNetwork = new HouseAdNetwork { Screen = AdvertScreen.Show, Panels = AdvertPanel.Place };
            services.LaunchLink = GameOptions.Current.Link;
            services.Initialize(isLowPowerDevice: false);
            AdLogicManager.Instance.Init();
        });
        game.Table(UserGroupConfigManager.Instance);
        game.AtStart("videos", static () =>
        {
            UserGroupModel.Instance.InitUserGroupModule();
            WatchVideoTaskModel.Instance.Init();
        });
        game.AtHome("CheckRemoveAdTip", static () => RemoveAdsTipModel.Instance.TryShowTip());
        game.BetweenLevels(static () =>
        {
            // A purchase or an advert during the level does not spare the player this one; before a branch map it does.
            AdLogicManager.Instance.IsNextBreakSpared = false;
            AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_CardPassSuccess);
        });
        game.HomeButton(HomeColumn.Right, ButtonOrder, RemoveAdsButton.Create);
        game.Keep(
            ResourceId.RemoveAd,
            new(static () => Saved.RemoveAd ? 1 : 0, static _ => Saved.RemoveAd = true)
            {
                // A purchase for ever: nothing uses it up.
                Spend = static (_, _, _) => { },
            }
        );
        game.Check(CheckRows);
        // A ready-made player has seen the tip already.
        game.Past(static _ => RemoveAdsTipModel.Instance.SkipTip());

        game.Sample(AdvertScreen.Path, static () => AdvertScreen.Show(AD_Type.RewardVideo, static _ => { }));
        foreach (var type in (AD_Type[])[AD_Type.Banner, AD_Type.Mrec])
            game.Sample(AdvertPanel.PathOf(type), () => AdvertPanel.Place(new(type, IsShown: true)));
        game.Sample(UIFreeAdsController.Path, static () => WithVideos(UIFreeAdsController.Open));
        game.Sample(UIFreeAdsController.Path + " no video", UIFreeAdsController.Open);
        game.Sample(UIFreeAdsButtonController.Path, static () => UIFreeAdsButtonController.Create(UIRoot.Instance.EffectRoot));
        game.Sample(WatchVideoUIController.Path, static () => WithVideos(static () =>
            {
                AdsCommands.OpenLadder();
                for (var i = 0; i < 2; i++)
                    WatchVideoTaskModel.Instance.PayStep(isShown: false);
                WatchVideoTaskModel.Instance.ClearWatchVideoCD();
                WatchVideoUIController.Open();
            }));
        AdsCommands.Plug(game);
    }

    private static void WithVideos(Action open)
    {
        AdLogicManager.Instance.Player = static (_, answer) => answer(true);
        open();
    }

    private static void CheckRows(ConfigCheck check)
    {
        var file = ClientUserGroupConfigManager.Instance;
        check.Each(file, "usergroupadreward", file.UserGroupAdRewardList, null, CheckVideo);
        check.Each(file, "usergroupadreward_b", file.UserGroupAdRewardBList, null, CheckVideo);
        check.Each(file, "usergroupadinterstitial", file.UserGroupAdInterstitialList, null, row =>
        {
            if (!Enum.IsDefined((InterstitialEnumeration)row.PlaceId))
                check.Fault($"names the place {row.PlaceId}, which is no break");
            check.Above("ShowInterval", row.ShowInterval);
        });

        void CheckVideo(UserGroupAdReward row)
        {
            var place = (RewardedVideoPositionEnum)row.PlaceId;
            if (row.Enumdesc != place.ToString())
                check.Fault($"calls the place {row.PlaceId} \"{row.Enumdesc}\"");
            // The first multiplies the player's coins, the second the price that she pays.
            var paysNothing = place switch
            {
                RewardedVideoPositionEnum.CardPassReward => row.RewardPro <= 1,
                RewardedVideoPositionEnum.CardPassTicket => row.RewardPro >= 1,
                _ => false,
            };
            if (paysNothing)
                check.Fault("pays nothing for its video");
        }
    }
}
