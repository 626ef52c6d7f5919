/*
 * Connects the timed offers to the game: the fail pack, the promotion, the hotel offers and the
 * starter pack. Plug hands the sockets the lambdas that start the models, grant purchases, open
 * windows at home and make buttons; the state itself stays in the models. Pack wires the whole set
 * for one BundleOffer type, while the other offers are wired one by one in Plug. Check tests the
 * table of hotel offers, and the samples open their windows through OfferCommands or Pack's own
 * Show.
 */
using Game.Cards.Level;
using Game.Config;
using Game.Config.Hotel;
using Game.Config.PlayerGroups;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using static Game.Frame.DebugCfg;

namespace Game.Store;

/// <summary>Offers that are sold only for a while.</summary>
[After("Cards", because: "Her level says what she has been offered already.")]
public sealed class OffersFeature : Feature
{
    // Below the piggy bank and what is sold for ever.
    private const int Place = 20;
    private const int FailPlace = 21;
    private const int LastPlace = 30;
    /// <summary>
    /// Buttons are made for this many running hotel offers; a fourth one gets none.
    /// </summary>
    private const int HotelButtons = 3;

    private static StoreCardPassFailBundleModel FailPack => StoreCardPassFailBundleModel.Instance;

    private static SpecialPromotionModel Promotion => SpecialPromotionModel.Instance;

    private static HotelSpecialOfferModel HotelOffers => HotelSpecialOfferModel.Instance;

    private static WorldCheckModel Home => WorldCheckModel.Instance;

    public override void Plug(Sockets game)
    {
        // False means that the player could not play on, so only rows whose first extra number is
        // 0, or that have none, fit.
        game.AtLaunch(static () =>
            CardPassCtrl.Instance.FailPack = static whenClosed => FailPack.TryPopInGame(haveOrCanBuy: false, whenClosed)
        );
        game.AtStart("offers", static () =>
        {
            FailPack.Init();
            // Made now, because it counts the levels that are won in this run.
            _ = Promotion;
            HotelOffers.Dispose();
            HotelOffers.Init();
        });
        // The promotion has no grant here: its model notes a purchase when it hears
        // Event_OnSendBundle. The hotel offers take only the rows that Sells accepts.
        game.Sells(
            new StoreGrant(eStoreProductType.FailPack, static (row, _) => FailPack.OnPurchaseSucc(row.Id)),
            new StoreGrant(eStoreProductType.SpecialOffer, static (row, _) => HotelOffers.Grant(row.Id))
            {
                Only = static row => HotelOffers.Sells(row.Id),
            }
        );

        Pack<StoreStarterBundleModel>(
            game,
            eStoreProductType.StaterPack,
            "starter pack",
            "CheckStarterBundle",
            sample: UIStoreStarterPackController.Path
        );
        game.OnRequest("CheckFailBundle", static () => FailPack.TryPopup(null));
        // PopWindow starts the hour without asking whether it is due, so CheckShouldPop has to
        // come first.
        game.OnRequest("CheckSpecialPromotion", static () => Promotion.CheckShouldPop() && Promotion.PopWindow());
        game.AtHome(HotelSpecialOfferModel.HomeStep, static () =>
            HotelOffers.WillOpenList.Count > 0 && Home.OpenAfterWinnings(HotelOffers.PopUI)
        );

        game.HomeButton(HomeColumn.Right, FailPlace, static parent =>
            FailPack.Available ? FailPackButtonContrller.Create(parent)?.Node : null
        );
        game.HomeButton(HomeColumn.Right, LastPlace, static parent =>
            Promotion.Available ? SpecialPromotionButtonController.Create(parent)?.Node : null
        );
        // Each button finds its offer by position when it is made. With two offers running,
        // positions 0 and 1 give a button and position 2 gives null.
        foreach (var nth in Enumerable.Range(0, HotelButtons))
            game.HomeButton(HomeColumn.Right, Place, parent => HotelOffers.Running.ElementAtOrDefault(nth)?.CreateButton(parent));

        // Starts a fitting pack without opening its window, and does nothing while a pack still
        // has time left.
        game.Past(static _ => FailPack.TryStart());
        game.Check(Check);
        Samples(game);
        game.Commands("Offers", OfferCommands.All);
    }

    // Plugs in all that a pack with the common look needs. It opens at home in its own "step", whose turn comes behind the step
    // "after". Only the game's first pack needs no "after": the turn of its step is fixed.
    private static void Pack<T>(
        Sockets game,
        eStoreProductType type,
        string name,
        string step,
        string? after = null,
        string? sample = null
    )
        where T : BundleOffer<T>, new()
    {
        // C# does not allow T.Instance on a type parameter, so the pack is reached through Manager
        // here and below.
        game.AtStart(name, static () => Manager<T>.Instance.Init());
        game.Sells(new StoreGrant(type, static (row, _) => Manager<T>.Instance.OnPurchaseSucc(row.Id)));
        game.AtHome(
            step,
            static () => Manager<T>.Instance.IsDue && Home.OpenAfterWinnings(static () => Manager<T>.Instance.TryPopup(null)),
            after
        );
        game.HomeButton(HomeColumn.Right, Place, static parent =>
            Manager<T>.Instance.Available ? StarterPackButtonContrller.Create(parent, Manager<T>.Instance)?.Node : null
        );
        game.Past(static player => Manager<T>.Instance.MakePast(player));
        // Packs share one window, so the name is added to its path to tell their samples apart: a
        // pack "x" gets "CardPassActivity/Prefabs/FirstPayTip x". The starter pack passes the bare
        // path instead.
        game.Sample(sample ?? $"{UIStoreStarterPackController.Path} {name}", Show);
        game.Commands("Offers", () =>
            [
                Closes($"Show the {name}", static (_, _) => Show()),
                Closes($"Reset the {name}", static (_, _) => Manager<T>.Instance.ResetStorage()),
            ]
        );

        static void Show()
        {
            // The window refuses an offer that is not available, so the pack must be started
            // before Show.
            Manager<T>.Instance.StartBundle();
            OfferCommands.Expect(Manager<T>.Instance.Show());
        }
    }

    private static void Samples(Sockets game)
    {
        // These run the same methods as the commands, so each offer is started before its window
        // is opened.
        game.Sample(UIStoreFailPackController.Path, OfferCommands.ShowFailPack);
        game.Sample(SpecialPromotionPanelController.AssetPath, OfferCommands.ShowPromotion);
        game.Sample(UINameConst.StarterOfferUI, static () => OfferCommands.ShowHotelOffer(HotelSpecialOfferModel.StarterPack));
        game.Sample(UINameConst.SpecialOfferUI, static () => OfferCommands.ShowHotelOffer(2));
        game.Sample(UINameConst.OtherSpecialOfferUI, static () => OfferCommands.ShowHotelOffer(HotelSpecialOfferModel.OnlyOnce));
    }

    private static void Check(ConfigCheck check)
    {
        var file = HotelConfigManager.Instance;
        var shop = ClientUserGroupConfigManager.Instance.UserShopList;
        var rows = file.HotelSpecialOfferConfigs;
        check.Each(file, ConfigConst.C_HotelSpecialOfferTableName, rows, null, row =>
        {
            check.Known(
                "store row of an offer",
                [.. shop.Where(static each => each.Type == eStoreProductType.SpecialOffer).Select(static each => each.Id)],
                row.ShopItemId
            );
            check.Paired("OpenType", row.OpenType.Count, "OpenTypeParam", row.OpenTypeParam.Count);
            check.Above("Duration", row.Duration);
            check.Text(row.Title);
            check.Text(row.Desc);
            // The row counts itself, so one match is normal and two mean a shared store row.
            if (rows.Count(other => other.ShopItemId == row.ShopItemId) > 1)
                check.Fault("shares its store row with another");
            // Level 1 needs nothing below it. A row of level 3 needs one of level 2 with the same
            // OfferType, or it is reported.
            if (row.Level != 1 && !rows.Exists(other => other.OfferType == row.OfferType && other.Level == row.Level - 1))
                check.Fault("has no tier below it");
        });
    }
}
