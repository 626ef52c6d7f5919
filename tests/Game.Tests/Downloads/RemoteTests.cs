/*
 * Lets the game server hand out settings and checks what the game reads from them. Fetch writes
 * the route before the start, signs in at that server without a resource address, and returns only
 * once ChangeableConfig has the new data.
 */
using Sdk.Assets;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Tests.Downloads;

/// <summary>Settings that the server changes without a download.</summary>
public sealed class RemoteTests : Site
{
    [Fact]
    public void TheServersPredictionGivesThePlayerHerType()
    {
        Fetch(
            new
            {
                purchase_probability_most_likely = false,
                purchase_probability_middle = true,
                purchase_probability_least_likely = true,
            }
        );

        // Two of the three flags are true, and the least likely one decides.
        PlayerPropertiesManager.Instance.FetchPlayerPurchaseType();

        Assert.Equal(PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY, PlayerPropertiesManager.Instance.PlayerPurchaseType);
    }

    [Fact]
    public void ACountryHasItsOwnMarksOfEarningsOrThoseOfAllOthers()
    {
        Fetch(
            new
            {
                taichi_configs = """
                {"US": {"android": {"thresholds": [5]}}, "OTHERS": {"android": {"thresholds": [2]}}, "JP": {"ios": {"thresholds": [9]}}, "DE": null}
                """,
            }
        );

        // FR and the empty country take the 2 of OTHERS. JP, which has only an ios part, and DE,
        // which is null, do not: both end at 0.97.
        Assert.Equal([5, 2, 2, 0.97f, 0.97f], Array.ConvertAll(["us", "FR", "", "JP", "DE"], static (string country) =>
            {
                StorageManager.Instance.GetStorage<StorageCommon>().Country = country;
                return ChangeableConfig.Instance.GetTaichiAC25Config().thresholds[0];
            }));
    }

    private void Fetch(object settings)
    {
        Route("remoteConfig", settings);
        Start(empty: true, withAddress: false, signsInThere: true);
        PlayerPropertiesManager.Instance.Sync();
        Until(static () => ChangeableConfig.Instance.HasNewRemoteData);
    }
}
