/*
 * Builds a table of lessons for the world map, with one guide object for each. An entry gives its
 * guide step, ArrivedLevel and a number, followed by the steps of the lesson in order. Those steps
 * come from helpers such as Talk, Bubble and Buy, and chained calls such as Lit and Finger adjust
 * the step they follow. Some entries also set a Gate, a delegate that looks at the state of the
 * game when it is called, not when the table is built.
 */
using Engine.UI;
using Game.Homecoming;
using static Game.Hotel.HotelWorldCondition;
using static Game.Hotel.HotelWorldGuideStepEnum;
using static Game.Hotel.WorldSteps;

namespace Game.Hotel;

// No flow of the game asks for these lessons. The developer menu gives them, and scripts may.
internal static partial class WorldLessonTable
{
    /// <summary>
    /// Each call builds a new array with new guides, so two calls never share an object.
    /// </summary>
    private static BaseHotelWorldGuide[] Unasked() =>
        [
            new(
                DecoGuide,
                ArrivedLevel,
                11003,
                Bubble(6101, FirstPlace).Lit(0.7f, x: -10, y: 10).Finger(0.45f, -0.5f),
                Buy(6104, FirstPlace).Lit(0.7f),
                Talk(6102)
            )
            {
                // The gate must ask about the same place as the steps above: FirstPlace here,
                // LaterPlace in DecoGuide2.
                Gate = static () => IsForSale(FirstPlace),
            },
            new(FirstEnterGame, ArrivedLevel, 11001, DirectStartGame(107)),
            new(
                CleanRoom,
                ArrivedLevel,
                11002,
                Sweep(6001, "PlaceBg").Lit(0.3f),
                Sweep(6003, "PlaceBg/BorderBG").Lit(0.6f, x: 50).Finger(0.6f, -0.1f)
            )
            {
                Gate = static () => Room is { NeedClean: true },
            },
            new(
                DecoGuide2,
                ArrivedLevel,
                11004,
                Bubble(6601, LaterPlace).Lit(0.7f, x: 5, y: 20).Finger(0.45f, -0.5f),
                Buy(6602, LaterPlace).Lit(0.7f),
                Talk(6102)
            )
            {
                Gate = static () => IsForSale(LaterPlace),
            },
            new(Upgrade2, ArrivedLevel, 11005, Talk(501), ToUpgrades(), Upgrade(503, StarRooms))
            {
                Gate = static () => !IsUpgraded(StarRooms),
            },
            new(Shop1, ArrivedLevel, 11008, Diamonds(901), Talk(902), Talk(903)),
            new(
                BindAccount,
                ArrivedLevel,
                11014,
                Talk(1301),
                Press(Silent, Bar, static it => it.IntegrationBtn).Lit(0.7f).Finger(-0.23f, -0.5f, fromLeft: true),
                // Does nothing but wait for the settings, which the step before has opened.
                Way(1302, static () => null, static () => { }),
                Press(1303, static () => HotelWorldGuideManager.AccountButton(), static it => it)
                    .Lit(wider: -160, x: 151)
                    .Finger(1, 0.8f)
            ),
            new(ItemFlyShoe, ArrivedLevel, 11007, Talk(1301)),
            new(
                ChallengeLevel,
                ArrivedLevel,
                11015,
                Show(1801, Bar, static _ => null),
                Talk(1802),
                ToGoals(1803).Waits(),
                Talk(1804)
            ),
            new(FirstIntoMap4, ArrivedLevel, 14001, Speech(4001, 4007)),
        ];
}
