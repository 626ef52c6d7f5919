namespace Protocol;

/// <summary>The tracked events of the hotel game. The tokens are those of our stand-in attribution service.</summary>
public sealed class QuillaneAPIConfig : APIConfig
{
    private static readonly string[] AnalyticsOnly =
    [
        "GAME_EVENT_STARTER_PACK_SUCCESS",
        "GAME_EVENT_WINNER_PACK_SUCCESS",
        "GAME_EVENT_FAIL_BUNDLE_PURCHASE_FAIL",
        "GAME_EVENT_FAIL_BUNDLE_PURCHASE_SUCCESS",
        "marketing_purchase_probability_most_likely",
    ];

    // A name's place gives its token, so a new one is added at the end.
    private static readonly string[] Attributed =
    [
        "GAME_EVENT_FTE_PASS_1_15",
        "GAME_EVENT_FTE_PASS_1_28",
        "com.morrowlane.quillane.diamond1",
        "com.morrowlane.quillane.bundle1",
        "com.morrowlane.quillane.special6",
        "com.morrowlane.quillane.diamond2",
        "com.morrowlane.quillane.bundle2",
        "com.morrowlane.quillane.diamond3",
        "com.morrowlane.quillane.bundle3",
        "com.morrowlane.quillane.diamond4",
        "com.morrowlane.quillane.bundle4",
    ];

    public static new void Load(APITable table)
    {
        foreach (var name in AnalyticsOnly)
            table.Track(new(name));
        table.Attribute(Attributed, "room");
    }
}
