/*
 * Lists the events of the card game that attribution counts, and adds no endpoints. Load passes
 * the names to APITable.Attribute, which makes a row for each, with a token from the prefix and
 * the name's place. APIConfig.Build runs this before the hotel game's Load, so an event that both
 * name keeps the row made here.
 */
namespace Protocol;

/// <summary>The tracked events of the card game. The tokens are those of our stand-in attribution service.</summary>
public sealed class PennmarkAPIConfig : APIConfig
{
    // A name's place gives its token, so a new one is added at the end.
    private static readonly string[] Attributed =
    [
        "GAME_EVENT_PASS_LV30",
        "GAME_EVENT_PASS_LV40",
        "GAME_EVENT_PASS_LV50",
        "GAME_EVENT_PASS_LV60",
        "GAME_EVENT_PASS_LV70",
        "GAME_EVENT_PASS_LV100",
        "GAME_EVENT_PASS_LV150",
        "GAME_EVENT_PASS_LV200",
        "GAME_EVENT_PASS_LV250",
        "GAME_EVENT_PASS_Room1",
        "GAME_EVENT_PASS_Room2",
        "GAME_EVENT_PASS_Room3",
        "GAME_EVENT_PASS_Room5",
        "GAME_EVENT_PASS_Room7",
        "RV_DIDREWARD_STAGE_1",
        "RV_DIDREWARD_STAGE_2",
        "RV_DIDREWARD_STAGE_3",
        "RV_DIDREWARD_STAGE_4",
        "PURCHASE_coins1",
        "PURCHASE_remove_ads",
        "PURCHASE_starter_bundle",
        "PURCHASE_ONETIME_0_99",
        "PURCHASE_ONETIME_1_99",
        "PURCHASE_ONETIME_2_99",
        "PURCHASE_ONETIME_4_99",
        "PURCHASE_ONETIME_6_99",
        "PURCHASE_ONETIME_9_99",
        "PURCHASE_BigPack_15_99",
        "PURCHASE_WinnerPack_35_99",
        "GAME_EVENT_PASS_LV5",
        "GAME_EVENT_PASS_LV10",
        "GAME_EVENT_PASS_LV20",
        "GAME_EVENT_PASS_Room10",
        "GAME_EVENT_PASS_Room15",
        "GAME_EVENT_PASS_Room20",
        "GAME_EVENT_PASS_LV300",
        "GAME_EVENT_PASS_LV350",
        "GAME_EVENT_PASS_LV400",
        "GAME_EVENT_PASS_LV450",
        "GAME_EVENT_PASS_LV500",
        "heart_beat",
        "social_login",
        "purchase",
        "marketing_purchase_probability_most_likely",
    ];

    public static new void Load(APITable table)
    {
        // Places count from 1 and are written with at least two digits: "GAME_EVENT_PASS_LV30"
        // gets "card01" and "heart_beat" gets "card41". A name put in between would shift the
        // tokens of all that follow.
        table.Attribute(Attributed, "card");
    }
}
