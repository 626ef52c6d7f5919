using Engine.UI;
using Game.Homecoming;
using static Game.Hotel.HotelWorldCondition;
using static Game.Hotel.HotelWorldGuideStepEnum;
using static Game.Hotel.WorldSteps;

namespace Game.Hotel;

// No flow of the game asks for these lessons. The developer menu gives them, and scripts may.
internal static partial class WorldLessonTable
{
    private static BaseHotelWorldGuide[] Unasked() =>
        [
            new(DecoGuide, ArrivedLevel, 11003, Bubble(6101, FirstPlace), Buy(6104, FirstPlace), Talk(6102))
            {
                Gate = static () => IsForSale(FirstPlace),
            },
            new(FirstEnterGame, ArrivedLevel, 11001, DirectStartGame(107)),
            new(CleanRoom, ArrivedLevel, 11002, Sweep(6001, "PlaceBg"), Sweep(6003, "PlaceBg/BorderBG").After(0.2f))
            {
                Gate = static () => Room is { NeedClean: true },
            },
            new(DecoGuide2, ArrivedLevel, 11004, Bubble(6601, LaterPlace), Buy(6602, LaterPlace), Talk(6102))
            {
                Gate = static () => IsForSale(LaterPlace),
            },
            new(Upgrade2, ArrivedLevel, 11005, Talk(501), ToUpgrades(), Upgrade(503, StarRooms))
            {
                Gate = static () => !IsUpgraded(StarRooms),
            },
            new(Shop1, ArrivedLevel, 11008, Diamonds(901), Talk(902).After(0.5f), Talk(903)),
            new(
                BindAccount,
                ArrivedLevel,
                11014,
                Talk(1301),
                Point(Silent, Bar, static it => it.IntegrationBtn, static _ => HomeBar.ClickOnIntegrationButton()),
                // Does nothing but wait for the settings, which the step before has opened.
                Way(1302, static () => null, static () => { }),
                Point(
                    1303,
                    static () => HotelWorldGuideManager.AccountButton(),
                    static it => it,
                    static it => it.Get<Button>()!.Click()
                )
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
