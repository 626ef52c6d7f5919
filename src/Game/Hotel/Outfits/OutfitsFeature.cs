/*
 * Connects the outfits to the rest of the game through the sockets given to Plug. It starts the
 * model, registers a check of the outfit table, and offers samples and debug commands that open
 * the windows with outfits already given. The samples and Give change the player's stored outfits
 * through the model, just as real gains would.
 */
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>Outfits for the staff.</summary>
public sealed class OutfitsFeature : Feature
{
    // An outfit and the item that gives it share their id.
    private const int Snow = 701;
    private const int Spa = 702;
    private const int Hours = 3600;

    private static HotelFashionModel Model => HotelFashionModel.Instance;

    public override void Plug(Sockets game)
    {
        game.AtStart("staff outfits", static () => Model.Init());
        game.Check(Check);
        game.Sample(HotelFashionController.Path, static () =>
        {
            // A duration below 1 means for good, so the waiter's outfit cannot run out.
            Model.AddFashion(Snow, 0);
            // Lasts 5 * 3600 = 18000 seconds from now, so the wardrobe has a running time to show.
            // Repeating the sample moves the end forward and does not add up.
            Model.AddFashion(Spa, 5 * Hours);
            Model.TakeOn(EmployeeType.WAITER, Snow);
            UIManager.Instance.OpenWindow(HotelFashionController.Path);
        });
        game.Sample(UIPurchaseFashionController.Path, static () =>
            UIManager.Instance.OpenWindow(UIPurchaseFashionController.Path, Snow)
        );
        game.Commands("Hotel", static () =>
            [
                Closes("Open the wardrobe", static (_, _) => UIManager.Instance.OpenWindow(HotelFashionController.Path)),
                Closes("Give an outfit\nid (701), seconds (for good)", Give),
                new DebugCfg("Take all outfits away", static (_, _) => Model.DebugFashionClear()),
            ]
        );
    }

    private static void Give(string id, string seconds)
    {
        // Looked up first because AddFashion stores any id without asking the table.
        var outfit = Model.GetConfig(Number(id, Snow)) ?? throw new FormatException($"There is no outfit {id}.");
        Model.AddFashion(outfit.Id, Number(seconds, 0));
        UIManager.Instance.OpenWindow(UIPurchaseFashionController.Path, outfit.Id, static () =>
        {
            UIManager.Instance.OpenWindow(HotelFashionController.Path);
        });
    }

    /// <summary>
    /// Goes through the rows of the outfit table and tests what the code later relies on: an item
    /// with the same id, both texts, and the sprites.
    /// </summary>
    private static void Check(ConfigCheck check)
    {
        var file = HotelConfigManager.Instance;
        check.Each(file, ConfigConst.C_HotelFashionTableName, file.HotelFashionConfigs.Values.ToList(), null, row =>
        {
            check.Item(row.Id);
            Array.ForEach([row.Name, row.Hint], check.Text);
            // HotelFashionItem adds _have or _noHave to the icon's name by ownership, so both
            // sprites must exist.
            Array.ForEach([row.Icon + "_have", row.Icon + "_noHave", $"hotel-people/{row.Spine}/torso"], check.Sprite);
            // The model keeps a worn outfit for these two only. For another type TakeOn would
            // store nothing, and the outfit could never count as worn.
            if ((EmployeeType)row.CanEquip is not (EmployeeType.WAITER or EmployeeType.RECEPTIONIST))
                check.Fault("is for somebody who has no wardrobe");
        });
    }
}
