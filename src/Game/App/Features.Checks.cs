using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.App;

// What a mistake in a table or in a feature would break is found here, by the start, the tests and the tools.
public static partial class Features
{
    /// <summary>
    /// Reads all tables and lets every feature check its own: one sentence for each fault. Needs no running game.
    /// </summary>
    public static IReadOnlyList<string> CheckTables(Predicate<string> isSprite, Predicate<string> isText, bool reload = true)
    {
        // Some tables are checked against the trees that they name.
        TreeParts.Register();
        var game = Plug(new Sockets());
        if (reload)
            game.Tables.ForEach(static file => file.InitConfig());
        return ConfigCheck.Run(game.TableChecks, isSprite, isText);
    }

    /// <summary>Finds mistakes in what the features have registered, a sentence each.</summary>
    internal static List<string> CheckPlugs(Sockets game)
    {
        var faults = new List<string>(game.Faults);
        // Puts the steps at home in order only to find those that cannot be placed.
        _ = WorldCheckModel.OrderOf(game, faults);
        var forgotten = typeof(Features)
            .Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract)
            .Except(All.Select(static feature => feature.GetType()));
        faults.AddRange(forgotten.Select(static type => $"The game lacks {type.Name}: add it to the list in App/Features.cs."));
        faults.AddRange(
            from link in game.SettingsLinks
            where WindowClasses.Find(link.Window) is null
            select $"The settings have a button '{link.Text}' that leads to '{link.Window}', but no window has this path."
        );
        return faults;
    }
}
