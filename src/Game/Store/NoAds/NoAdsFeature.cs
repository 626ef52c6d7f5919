/*
 * Connects the purchase that removes interstitials to the game: the tip on coming home, the home
 * button, the owned resource and the debug commands. StoreRemoveAdsModel answers whether it is
 * owned, and RemoveAdsTipModel when to tell the player. Ownership is kept as a flag in
 * StorageHotel, which a grant sets.
 */
using Game.Frame;
using Game.UI;
using Sdk.Plugins;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Store;

/// <summary>The game without interstitials, which a player can buy.</summary>
[After("Cards", because: "Her level says whether she was told of the offer.")]
public sealed class NoAdsFeature : Feature
{
    // Behind the piggy bank.
    private const int ButtonOrder = 4;

    private static StoreRemoveAdsModel Model => StoreRemoveAdsModel.Instance;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    public override void Plug(Sockets game)
    {
        game.AtHome("CheckRemoveAdTip", static () => RemoveAdsTipModel.Instance.TryShowTip());
        game.HomeButton(HomeColumn.Right, ButtonOrder, RemoveAdsButton.Create);
        // Ownership is counted as 1 or 0. A grant ignores its argument and sets the flag, so a
        // second grant still leaves 1.
        game.Keep(
            ResourceId.RemoveAd,
            new(static () => Model.HasOwnedRemoveAds() ? 1 : 0, static _ => Saved.RemoveAd = true)
            {
                // A purchase for ever: nothing uses it up.
                Spend = static (_, _, _) => { },
            }
        );
        // A ready-made player has seen the tip already.
        game.Past(static _ => RemoveAdsTipModel.Instance.SkipTip());
        game.Commands("Ads", Commands);
    }

    /// <summary>
    /// In the first command blank input, 0 and false in any case turn the flag off, and any other
    /// text, even no, turns it on. Off does not last if the store knows the purchase, because
    /// HasOwnedRemoveAds then sets the flag again.
    /// </summary>
    private static IEnumerable<DebugCfg> Commands() =>
        [
            // The name, then what it does.
            new("Set no adverts\n1 or 0", static (input, _) =>
                Model.SetRemoveAd(!string.IsNullOrWhiteSpace(input) && input.ToLowerInvariant() is not ("0" or "false"))
            ),
            Closes("No-adverts tip", static (_, _) => RemoveAdsTipModel.Instance.Debug_ShowTip()),
            Closes("Buy no adverts", static (_, _) => UnlessOwned("you can not purchase more", static () =>
                {
                    // Without a row for the player's group nothing is bought. The product is
                    // bought directly from the purchase manager, so OnBought has to pass the
                    // result on to StoreModel.
                    if (Model.Row is { } row)
                        SDK.GetInstance().iapManager.PurchaseProduct(row.Product_id, OnBought);
                })),
            Closes("Restore no adverts", static (_, _) =>
                UnlessOwned("you do not need to restore it", static () =>
                    SDK.GetInstance()
                        .iapManager.RestorePurchases(static ids =>
                            CommonUtils.Tell(
                                ids.Count == 0
                                    ? "No product can be restored"
                                    : $"Restore {ids.Count} product(s)\n{string.Concat(ids.Select(static id => id + "\n"))}"
                            )
                        )
                )
            ),
            new("Forget the no-adverts tips", static (_, _) =>
            {
                Saved.LastRemoveAdPopUpShowAdTime = 0;
                Saved.RemoveAdPopUpShowAdCount = 0;
                Saved.TodayOpenRemoveAdsWindowCount = 0;
                Saved.LastOpenRemoveAdsWindowTime = 0;
            }),
        ];

    /// <summary>
    /// Asks IsOwnedInStore and not HasOwnedRemoveAds, which would also count the saved flag that
    /// the first command can set.
    /// </summary>
    private static void UnlessOwned(string why, Action work)
    {
        if (Model.IsOwnedInStore)
            CommonUtils.Tell($"You already own this product, {why}");
        else
            work();
    }

    private static void OnBought(bool success, string? productId, Product? product, PurchaseFailureReason reason)
    {
        Engine.Log.Info($"Purchase sucess = {success}");
        // A failed purchase is only logged; StoreModel hears of successful ones alone.
        if (!success)
            return;
        StoreModel.Instance.OnPurchased(success, productId, product, reason);
        CommonUtils.Tell("Purchase success!");
    }
}
