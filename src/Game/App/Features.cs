/*
 * Names the features of the game, puts them in order and lets each register what it brings in a
 * Sockets object. GameProgram plugs them into the shared Sockets before it adds GameMain, which
 * reads the launches and subsystems from there. CheckTables plugs them into a fresh Sockets
 * instead, so that a check leaves the shared one alone. A feature missing from the list is never
 * plugged in, and CheckPlugs reports it.
 */
using System.Reflection;
using Game.Account;
using Game.Ads;
using Game.Cards;
using Game.Cards.Skins;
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

/// <summary>The list of all that the game is made of.</summary>
public static partial class Features
{
    /// <summary>
    /// A new feature may stand anywhere after the first. The order only decides what comes first in lists, such as the developer
    /// menu. If a feature needs another one before it, it says so with <see cref="AfterAttribute"/>.
    /// </summary>
    private static Feature[] All =>
        [
            // The tables of the others build on the shared ones.
            new TablesFeature(),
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
            new BonusesFeature(),
            new WorldLessonsFeature(),
            new GuideFeature(),
            new HomeFeature(),
            new RoomsFeature(),
            new DecoratingFeature(),
            new TourFeature(),
            new TasksFeature(),
            new VideoGiftsFeature(),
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
            new NoAdsFeature(),
            new AdsFeature(),
            new HotelVideosFeature(),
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
            new OfferedFeature(),
        ];

    /// <summary>
    /// Fills the given Sockets and hands the same object back. The list creates new feature objects
    /// at each read, so two calls share no instance; what must last belongs in the Sockets. An
    /// exception from one feature ends the loop, and those after it stay unplugged.
    /// </summary>
    internal static Sockets Plug(Sockets game)
    {
        foreach (var feature in InOrder(game.Faults))
            feature.Plug(game);
        return game;
    }

    /// <summary>
    /// A feature is known to the sorting by its class name without "Feature": HotelFeature becomes
    /// "Hotel". Renaming a class therefore changes the name that an AfterAttribute has to match.
    /// Faults found while sorting go into the list of the Sockets, from which CheckPlugs copies
    /// them into its report.
    /// </summary>
    private static List<Feature> InOrder(List<string> faults) =>
        Turns.InOrder(
            All,
            static feature => feature.GetType().Name.Replace(nameof(Feature), "", StringComparison.Ordinal),
            static feature => feature.GetType().GetCustomAttributes<AfterAttribute>().Select(static after => after.Feature),
            faults
        );
}
