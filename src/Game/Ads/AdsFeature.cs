/*
 * Connects adverts to the game: services at launch, the segment model at the start, an
 * interstitial between levels, checks of the tables, samples of the advert windows and the
 * developer commands. Plug only registers these steps, and the game runs each at its own moment.
 * CheckRows reports faulty rows through the ConfigCheck and changes nothing.
 */
using Game.Config;
using Game.Config.AdGroups;
using Game.Config.PlayerGroups;
using Game.Frame;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>Videos for rewards, and a rare advert between levels.</summary>
public sealed class AdsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
        {
            var services = SDK.GetInstance();
            // The network and the link are in place before Initialize runs, so that it can already
            // use them; the gate is started last, on top of the finished services.
            services.AdNetwork = new HouseAdNetwork { Screen = AdvertScreen.Show, Panels = AdvertPanel.Place };
            services.LaunchLink = GameOptions.Current.Link;
            services.Initialize(QualityMgr.IsSDTexture);
            AdLogicManager.Instance.Init();
        });
        game.Table(UserGroupConfigManager.Instance);
        game.AtStart("videos", static () => UserGroupModel.Instance.InitUserGroupModule());
        game.BetweenLevels(static () =>
        {
            // A purchase or an advert during the level does not spare the player this one; before a branch map it does.
            AdLogicManager.Instance.IsNextBreakSpared = false;
            // Must follow the reset above, or a break spared during the level would still count
            // for this call.
            AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_CardPassSuccess);
        });
        game.Check(CheckRows);
        game.Sample(AdvertScreen.Path, static () => AdvertScreen.Show(AD_Type.RewardVideo, static _ => { }));
        // Each sample keeps its own type, because the loop variable is new in each round; the
        // function captures it and so cannot be static.
        foreach (var type in (AD_Type[])[AD_Type.Banner, AD_Type.Mrec])
            game.Sample(AdvertPanel.PathOf(type), () => AdvertPanel.Place(new(type, IsShown: true)));
        AdsCommands.Plug(game);
    }

    private static void CheckRows(ConfigCheck check)
    {
        var file = ClientUserGroupConfigManager.Instance;
        // Both video tables are held to the same rules by CheckVideo.
        check.Each(file, "usergroupadreward", file.UserGroupAdRewardList, null, CheckVideo);
        check.Each(file, "usergroupadreward_b", file.UserGroupAdRewardBList, null, CheckVideo);
        check.Each(file, "usergroupadinterstitial", file.UserGroupAdInterstitialList, null, row =>
        {
            // The cast accepts any number, so an unknown place shows only through this test.
            if (!Enum.IsDefined((InterstitialEnumeration)row.PlaceId))
                check.Fault($"names the place {row.PlaceId}, which is no break");
            check.Above("ShowInterval", row.ShowInterval);
        });

        void CheckVideo(UserGroupAdReward row)
        {
            var place = (RewardedVideoPositionEnum)row.PlaceId;
            // The text in the row must be the exact name of the place, capitals included. A number
            // without a name turns into its digits, so a row with a worded description is reported
            // then too.
            if (row.Enumdesc != place.ToString())
                check.Fault($"calls the place {row.PlaceId} \"{row.Enumdesc}\"");
            // The first multiplies the player's coins, the second the price that she pays.
            var paysNothing = place switch
            {
                RewardedVideoPositionEnum.CardPassReward => row.RewardPro <= 1,
                RewardedVideoPositionEnum.CardPassTicket => row.RewardPro >= 1,
                _ => false,
            };
            // For CardPassReward a factor of 2 passes and 1 is a fault, since the coins would stay
            // the same. For CardPassTicket 0.5 passes and 1 is a fault, since the price would not
            // fall. Other places are not judged.
            if (paysNothing)
                check.Fault("pays nothing for its video");
        }
    }
}
