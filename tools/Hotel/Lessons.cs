/*
 * Writes out the pelican's lessons as data: each is a chain that begins with an id and the event
 * that starts it, followed by its steps in the order of the lines. Steps point at things through a
 * Spot, which the helpers at the end make from a facility, a room or a booster. The scripts lean
 * on two other tables: facility and goods ids come from Catalogue, and level ids follow from the
 * position of a plan in Levels.Plans. Putting a plan in the middle of that list therefore moves
 * the later lessons to the wrong levels, unless their numbers are changed too.
 */
using static Game.Hotel.BoosterItems;
using static Game.Hotel.HotelGGEventTypeEnum;
using static Hotel.Catalogue;
using Act = Game.Hotel.HotelGGStepActionTypeEnum;
using Bind = Game.Hotel.HotelGGHoleBindTypeEnum;

namespace Hotel;

/// <summary>The pelican's lessons inside levels. A lesson's id is in the players' saves.</summary>
internal static class Lessons
{
    // The first slot machine has an area of its own.
    private const int FirstSlot = 11;

    /// <summary>
    /// Must stay above All, as must Waiter: static fields are filled from top to bottom, and All
    /// copies both into its steps while it is being built. Further down they would still be unset
    /// at that moment. There is one goal display, so no number has to tell it from others, and 0 is
    /// passed.
    /// </summary>
    private static readonly Spot Goal = new(Bind.Objective, 0, 40);
    /// <summary>
    /// Unlike Goal this needs a number, 1, to say which figure is meant. The circle is larger than
    /// that of a button, 110 against about 50, and Up shifts it from the point to which it is
    /// bound. The lessons of levels 11005 and 11007 share it.
    /// </summary>
    private static readonly Spot Waiter = new(Bind.Npc, 1, 110, Up: -30);

    /// <summary>
    /// The order of entries follows the levels, but the ids do not: level 11006 has lesson 8, and
    /// 14004 has lesson 22. A new lesson takes a number not used here, and old ones keep theirs.
    /// Waits have to fit the orders above them. In lesson 6 two guests order a drink, so the bar's
    /// work is awaited twice, and its two slots at the first level hold both glasses. In lesson 11
    /// waiting for the kitchen is enough, because it takes 6 where the bar takes 4. In lesson 12
    /// both hands are filled before the towels are called for, so that one must be emptied.
    /// </summary>
    public static readonly Script[] All =
    [
        Level(2, 11001)
            .Guest()
            .Say("Welcome to the front desk! Guests come, sleep and pay. In that order, ideally.")
            .Say("Guests pay in silver bells. Earn this many before the last one leaves!", Goal)
            .Say("This is how many guests are booked. The first is on the doorstep!", new(Bind.GuestCount, 0, 40))
            .Until(ArrivedCheckin, 1)
            .At(6)
            .Tap("See the bed in the bubble? Tap the desk to check our guest in.", Place(Desk, 125) with { Right = -35, Up = 15 })
            .Until(Checkin, 1)
            .Tap("A teal bed was asked for: that is a shell room. Tap this one!", Room(2))
            .Until(ArrivedCheckout, 1, "Up the stairs, a short nap, and down again. We are a brisk hotel.")
            .At(11)
            .Tap("My favourite part: the bill. Tap the till!", Place(Till))
            .Until(Checkout, 1)
            .Watch(1)
            .At(15)
            .Say("Paid in full! But oh dear, what a mess upstairs. No new guest will sleep in there.", Room(2))
            .Tap("Tap the trolley, and our waiter fetches a broom.", Place(Trolley))
            .Until(HadSome, Broom)
            .Tap("Now tap the room.", Room(2))
            .Until(WorkDone, 2)
            .Say("Spotless! Desk, room, till, broom. You are a natural! The next guests are all yours."),
        Level(4, 11002)
            .Guest(room: 3, order: Drink)
            .Until(WorkDone, Bar, "We have a bar! It pours all by itself.")
            .Calls(1)
            .Say("Room service! The ring is patience. The greener it is, the more they pay.", Room(3))
            .Tap("Tap the bar to fetch the lemonade.", Place(Bar))
            .Until(HadSome, Drink)
            .Tap("Tap the room to serve it.", Room(3))
            .Until(WorkDone, 3)
            .Watch(1)
            .Say("Not a drop spilled! When this guest has paid, the clock starts."),
        Level(6, 11003)
            .Guest(room: 3, order: Drink)
            .Guest(room: 4, order: Drink)
            .Until(WorkDone, Bar, "One lemonade… and another one. Who could have ordered two?")
            .Until(WorkDone, Bar)
            .Calls(1)
            .Calls(2)
            .At(7)
            .Tap("Two orders, and a waiter with two hands! Tap the bar…", Place(Bar))
            .Tap("…and tap it again. No need to wait: he remembers every tap.", Place(Bar))
            .Tap("One lemonade goes here…", Room(3))
            .Tap("…and the other one here.", Room(4))
            .Until(WorkDone, 4)
            .Watch(0.8f)
            .Say("One trip, two tips! When both have paid, the clock starts."),
        Level(11, 11004)
            .Guest(room: 3, order: Drink)
            .Guest(room: 4, order: Food)
            .Until(WorkDone, Kitchen, "The kitchen is busy. Can you smell that?")
            .Calls(1)
            .Calls(2)
            .Tap("A burger for one, a lemonade for the other. Tap the kitchen…", Place(Kitchen))
            .Tap("…and the bar.", Place(Bar))
            .Tap("The lemonade goes here…", Room(3))
            .Tap("…and the burger here.", Room(4))
            .Until(WorkDone, 4)
            .Watch(0.8f)
            .Say("Enjoy! Should you tap amiss, this button makes him forget.", new(Bind.CancelMove, 0, 52)),
        Level(12, 11005)
            .Guest(room: 3, order: Towel)
            .Until(WorkDone, Laundry, "We even have a laundry. Whatever next?")
            .With(Act.PickTwoItems, Drink)
            .Calls(1)
            .Say("Towels are wanted, and our waiter has his hands full of lemonade.", Waiter)
            .Tap("Tap a hand to empty it. The bin empties both.", new(Bind.Hand, 0, 52))
            .Tap("Now the towels…", Place(Laundry))
            .Tap("…and up they go.", Room(3))
            .Until(WorkDone, 3)
            .Watch(0.8f)
            .Say("Keep the other lemonade. Somebody is bound to be thirsty!"),
        Level(8, 11006)
            .Say("Today we want likes, not bells.", Goal)
            .At(6)
            .Say("Serve a guest while the ring is green, and you get one. Every time!"),
        Level(13, 11007).Say("Flying shoes, on the house! Today our waiter takes off.", Waiter),
        Level(14, 11008).Say("Passers-by rest on this bench. They need no room, but they do order!", Place(RestZone, 130)),
        Level(16, 11009).Say("Some guests want a taxi after paying. Tap the stand when one waits there.", Place(Taxi)),
        Level(15, 11010)
            .Guest(room: 2, order: Drink, patience: 1)
            .Guest(room: 3, order: Food, patience: 1)
            .Watch(0.6f)
            .Calls(1)
            .Watch(1.5f, "Red rings! These two are about to give up.")
            .With(Act.CallRoomService, 2)
            .Tap("Sweets for everybody! Tap, and all patience is as new.", Booster(Sweets))
            .With(Act.FreeItem, Sweets)
            .Watch(1)
            .Say("All green again. Now do bring them their orders."),
        Level(17, 11011).Say("A new house rule: nothing is thrown away today. Fetch only what is wanted!"),
        Level(18, 11012)
            .Say("Today we collect smiles.", Goal)
            .Say("A guest smiles at the till if no ring ever left green. Not once!"),
        Level(19, 11015).Say("A hard day ahead! But win it, and the takings are doubled."),
        Level(20, 11018).Say("A new house rule: nobody may leave the desk without a room. Keep them clean!", Place(Desk)),
        Level(21, 11019).Say("Today each guest must get the room in the bubble: shell or star.", Goal),
        Level(23, 11020)
            .Watch(0.3f)
            .With(Act.RoomDirty)
            .Say("There was a party last night. I was not invited.")
            .Tap("Tap this: every room is clean, and every counter full.", Booster(HelpingHand))
            .With(Act.FreeItem, HelpingHand)
            .Watch(1.2f),
        Level(24, 11021).Say("A birthday in the house! Some orders come with a present. Serve them like any other."),
        Level(25, 11024).Say("An hourglass, on the house! Today all work takes half the time.", Place(Kitchen)),
        Level(26, 11026).Say("The cherry trees are out, and petals land on some orders. Serve them like any other."),
        Level(27, 11028).Say("The strictest rule of all: no order may be missed today. Red rings first!"),
        Level(30, 12001).Say("Welcome to the mountains! Up here one desk does both: keys and bills.", Place(Desk, 125)),
        Level(31, 12002)
            .Say("Whoever gets the last room takes to the hot spring. Serve them right there!", Place(HotSpring, 130)),
        Level(32, 12003)
            .Say("Some guests want a souvenir as they leave. Tap the machine to sell one.", Place(Vending))
            .Say("It starts the day empty! Tap the store to fill it up.", Place(Store)),
        Level(33, 12006).Say("Double tips, on the house! Today everybody pays twice, and gladly.", Goal),
        Level(34, 13001).Say("A palace with a lift! The trolley is downstairs here, so take two brooms.", Place(Trolley)),
        Level(35, 13002).Say("Some guests want a show before bed. Tap the stage: one show serves all.", Place(Stage, 150)),
        Level(36, 13003).Say("A guest at a machine needs chips for each game. Tap it when they ask.", Place(FirstSlot)),
        Level(37, 13004).Say("Some guests come by car. Tap this stand, and our waiter parks it.", Place(Parking)),
        Level(50, 14001).Say("Ah, the lagoon! When a guest poses here, tap to take the picture.", Place(Photo, 110)),
        Level(51, 14002)
            .Say("Red-faced guests will not check in until they cool off. Tap the fountain for them!", Place(Fountain, 130)),
        Level(52, 14003)
            .Say("A couple has booked this table. Tap it to grant their wishes.", Place(Lovers, 120))
            .Say("Each wish fills the heart, and each mark on it counts towards our goal.", new(Bind.LoveProgressBar, 0, 40)),
        Level(22, 14004).At(3).Say("When the couple asks for music, tap the bandstand.", Place(Musician, 110)),
        new Script(40, GoldOrder).Say("A golden order! This guest never loses patience.", new(Bind.GuestInGold, 0, 130)),
        new Script(41, LevelRushOrder).Say(
            "A rush order! The lightning marks it. Serve it like any other.",
            new(Bind.GuestInLevelRush, 0, 130)
        ),
        new Script(42, VIPGusetArrivedCheckin).Say(
            "A very important person! They tip at both ends of their stay.",
            new(Bind.VIPGuest, 0, 130)
        ),
        new Script(43, MoreCoinOrderShow).Say(
            "Our good name pays: this order comes with extra bells.",
            new(Bind.MoreCoinOrderGuest, 0, 130)
        ),
    ];

    /// <summary>
    /// Ties a lesson to the start of one level. The id and the level are independent numbers:
    /// Level(4, 11002) is lesson 4, played in the second level of map 11. The last four scripts in
    /// All call the constructor themselves, since they wait for an event such as a golden order and
    /// name no level.
    /// </summary>
    private static Script Level(int id, int level) => new(id, LevelStart, level);

    /// <summary>
    /// The area is a facility's id from Catalogue, or a small number such as a room's or FirstSlot.
    /// The default radius suits an ordinary counter; larger things pass their own, from 110 for the
    /// photo spot to 150 for the stage. Too small a circle would leave part of the thing outside
    /// the highlight.
    /// </summary>
    private static Spot Place(int area, float radius = 92) => new(Bind.Area, area, radius);

    /// <summary>
    /// Rooms are areas like the facilities and differ only in their larger circle: Room(3) is area
    /// 3 with a radius of 125. The number must be the one given to Guest and to Until in the same
    /// script, or the pelican points at one room while the order hangs at another.
    /// </summary>
    private static Spot Room(int number) => Place(number, 125);

    /// <summary>
    /// The item is a booster's id from BoosterItems, not a facility or a good. Both scripts that
    /// use this follow the tap with a FreeItem step for the same booster, so a change of the one id
    /// needs a change of the other.
    /// </summary>
    private static Spot Booster(int item) => new(Bind.Item, item, 50);
}
