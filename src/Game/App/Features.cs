using System.Reflection;
using Game.Account;
using Game.Ads;
using Game.Cards;
using Game.Cards.Skins;
using Game.Config;
using Game.Debug;
using Game.Downloads;
using Game.Events.Activity;
using Game.Events.BranchMap;
using Game.Events.Cooking;
using Game.Events.PiggyBank;
using Game.Events.Race;
using Game.Events.Season;
using Game.Events.Slot;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Homecoming;
using Game.Hotel;
using Game.LevelMap;
using Game.Profile;
using Game.Prompts;
using Game.Reminders;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Social;
using Game.Startup;
using Game.Store;
using Game.Story;
using Game.Tasks;
using Game.UI;
using Game.Unlocks;

namespace Game.App;

/// <summary>The list of all features.</summary>
public static class Features
{
    /// <summary>
    /// A new one may stand anywhere. The order only decides what comes first in lists, such as the developer menu. A feature that
    /// needs another one before it says so with <see cref="AfterAttribute"/>.
    /// </summary>
    private static Feature[] All =>
        [
            new KitFeature(),
            new StartupFeature(),
            new DownloadsFeature(),
            new AccountFeature(),
            new CardsFeature(),
            new HotelFeature(),
            new GroupsFeature(),
            new EconomyFeature(),
            new LevelWindowsFeature(),
            new WorldFeature(),
            new JournalFeature(),
            new LevelLessonsFeature(),
            new MapFeature(),
            new UpgradingFeature(),
            new OutfitsFeature(),
            new WorldLessonsFeature(),
            new GuideFeature(),
            new HomeFeature(),
            new RoomsFeature(),
            new DecoratingFeature(),
            new TourFeature(),
            new TasksFeature(),
            new BonusesFeature(),
            new StoryFeature(),
            new ProfileFeature(),
            new SkinsFeature(),
            new UnlocksFeature(),
            new PromptsFeature(),
            new SupportFeature(),
            new PostcardsFeature(),
            new RemindersFeature(),
            new StoreFeature(),
            new OffersFeature(),
            new AdsFeature(),
            new MailFeature(),
            new FriendsFeature(),
            new ActivityFeature(),
            new RaceFeature(),
            new SeasonFeature(),
            new BranchMapFeature(),
            new SlotFeature(),
            new PiggyBankFeature(),
            new CookingFeature(),
            new LevelMapFeature(),
            new DebugFeature(),
        ];

    /// <summary>
    /// Reads all tables and lets every feature check its own: one sentence for each fault. Needs no running game.
    /// </summary>
    public static IReadOnlyList<string> CheckTables(Predicate<string> isSprite, Predicate<string> isText, bool reload = true)
    {
        // Some tables are checked against the trees that they name.
        GameProgram.RegisterParts();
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
            .Except(All.Select(static feature => feature.GetType()).Append(typeof(TablesFeature)));
        faults.AddRange(forgotten.Select(static type => $"The game lacks {type.Name}: add it to the list in App/Features.cs."));
        faults.AddRange(
            from link in game.SettingsLinks
            where WindowClasses.Find(link.Window) is null
            select $"The settings have a button '{link.Text}' that leads to '{link.Window}', but no window has this path."
        );
        return faults;
    }

    internal static Sockets Plug(Sockets game)
    {
        // The tables of the others build on the shared ones.
        new TablesFeature().Plug(game);
        foreach (var feature in InOrder(game.Faults))
            feature.Plug(game);
        return game;
    }

    private static List<Feature> InOrder(List<string> faults) =>
        Turns.InOrder(
            All,
            static feature => feature.GetType().Name.Replace(nameof(Feature), "", StringComparison.Ordinal),
            static feature => feature.GetType().GetCustomAttributes<AfterAttribute>().Select(static after => after.Feature),
            faults
        );
}
