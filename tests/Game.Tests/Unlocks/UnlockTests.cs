/*
 * Checks the rules that decide what a player gets to see: single unlock conditions, event
 * conditions written as text, the control table with the widgets it orders, payment segments and
 * test groups. Each test first writes the state that a rule reads, such as the install time, the
 * payments, a group id or a saved table, and then asks the model. A table saved with
 * Utils.SaveToLocal is taken up by the call to ControlCenterModel.Init that follows it. Moments in
 * the past are made by Ago, relative to the device clock.
 */
using Engine;
using Game.Cards;
using Game.Frame;
using Game.Hotel;
using Game.Tests.Hotel;
using Game.Unlocks;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tests.Unlocks;

public sealed class UnlockTests : HotelScene
{
    private const int Day = 86_400;

    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    /// <summary>
    /// Both time limits include the exact second: at an age of one day, RegisterTimeGreater and
    /// RegisterTimeLess with a parameter of one day both hold. One second less shuts the first, one
    /// second more shuts the second.
    /// </summary>
    [Theory]
    [InlineData(UnlockType.RegisterTimeGreater, Day, Day - 1, false)]
    [InlineData(UnlockType.RegisterTimeGreater, Day, Day, true)]
    [InlineData(UnlockType.RegisterTimeLess, Day, Day, true)]
    [InlineData(UnlockType.RegisterTimeLess, Day, Day + 1, false)]
    [InlineData(UnlockType.RegisterTimeGreater, Day, -60, true)] // The clock was set back: nothing stays shut to her.
    [InlineData(UnlockType.RegisterTimeLess, Day, -60, false)]
    [InlineData(UnlockType.RegisterTimeGreater, -1, Day, false)]
    [InlineData(UnlockType.LastLoginTimeGreater, 0, 0, false)] // The server has not said.
    [InlineData(UnlockType.LastLoginTimeLess, Day, 0, false)]
    [InlineData(UnlockType.PlayerType, 1, 0, false)]
    [InlineData(UnlockType.PlayerType, 2, 0, true)]
    [InlineData(UnlockType.PlayerType, 3, 0, true)]
    [InlineData(UnlockType.PassLevel, 0, 0, true)]
    [InlineData(UnlockType.PassLevel, 11_001, 0, false)]
    public void AConditionHolds(UnlockType type, int parameter, int secondsSinceInstall, bool holds)
    {
        Common.InstalledAt = Ago(secondsSinceInstall);

        Assert.Equal(holds, ControlCenterModel.CheckUnlockType([(int)type], [parameter]));
    }

    // She has had the game for a day, has never paid, and the server has not said when she was last here.
    [Theory]
    [InlineData("2", "1", false)]
    [InlineData("3", "86401", false)]
    [InlineData("4", "86399", false)]
    [InlineData("6", "0", false)]
    [InlineData("2,3", "2", false)]
    [InlineData("2,3,4,5,99", "2,86400,86400,20002,0", true)]
    public void AnEventOpensWhenAllItsConditionsHold(string types, string numbers, bool opens)
    {
        // The rows are built around this age of 86400 seconds. Type 3 fails at 86401 and type 4 at
        // 86399, and both pass at 86400 in the last row.
        Common.InstalledAt = Ago(Day);

        // Types and numbers are paired by position. "2,3" with the single number "2" leaves type 3
        // without one, which shuts the event, whereas type 99 with its 0 does not stand in the
        // way.
        Assert.Equal(opens, UtilsCustom.CheckOpenType(types, numbers));
    }

    [Fact]
    public void AKeptTableTakesThePlaceOfTheShippedOneAndOrdersTheWidgets()
    {
        Assert.True(ControlCenterModel.IsUnlock(eMainControl.RateUs));
        Utils.SaveToLocal(
            "controlcenter",
            """
            {"maincontrol": [{"Id": "Pet"}, {"Id": "rateus"}, {"Id": "World", "UnlockType": [3, 99], "UnlockParam": [1]}], "mainui": [], "mainuientrance": [],
             "schedule": [{"Id": "Easter", "Order": 2}, {"Id": "Sakura", "Order": 5}, {"Id": "WinStreak", "Order": 9}, {"Id": "LevelRush", "Order": 0}, {"Id": "SpeedRace", "Order": 1}]}
            """
        );
        ControlCenterModel.Init();
        // RateUs was open above and is shut now, since "rateus" does not match its name in this
        // case. World has two types but one parameter and stays shut, as do the controls that the
        // table leaves out.
        Assert.Equal([eMainControl.Pet], Enum.GetValues<eMainControl>().Where(ControlCenterModel.IsUnlock));

        var group = new GameObject("EventGroup");
        var placed = new List<string>();
        _ = new GameObject("Point1", group);
        _ = new GameObject("Point2", group);
        foreach (var type in Enum.GetValues<eSchedule>())
            ControlCenterModel.Instance.RegisterSchedule(type, (anchor, _, _, _) =>
            {
                placed.Add($"{type} {anchor.Name}");
                // The result says whether the widget took its place. WinStreak declines, so Point1
                // is still free for the next one.
                return type != eSchedule.WinStreak;
            });
        group.Add<UIScheduleGroup>().Init(UIScheduleSource.LevelStart);
        // The highest order is asked first: 9, 5, then 2. Sakura and Easter fill both points, so
        // SpeedRace with order 1 is not asked any more.
        Assert.Equal(["WinStreak Point1", "Sakura Point1", "Easter Point2"], placed);

        ControlCenterModel.Instance.UnRegisterSchedule(eSchedule.Sakura);
        // LevelRush was registered as well, but its order of 0 keeps it out of the list.
        Assert.Equal([9, 2, 1], ControlCenterModel.Instance.GetSchedules().Select(static each => each.Cfg!.Order));
    }

    // The averages: 7 days, twice a day, 5 dollars.
    [Theory]
    [InlineData(0, 0, 0, ClientType.New)]
    [InlineData(0, 0, 8, ClientType.Lose)]
    [InlineData(2, 500, 0, ClientType.HighValue)]
    [InlineData(16, 500, 8, ClientType.HighBack)]
    [InlineData(13, 500, 7, ClientType.HighDeep)]
    [InlineData(1, 500, 8, ClientType.HighStay)]
    [InlineData(2, 499, 1, ClientType.Potential)]
    [InlineData(16, 499, 8, ClientType.NormalMaintance)]
    public void PaymentsDecideTheSegment(uint payments, ulong cents, int daysAgo, ClientType segment)
    {
        Common.RevenueCount = payments;
        Common.RevenueUSDCents = cents;
        // One moment serves as install time, first payment and last payment, so daysAgo is both
        // the time since she last paid and the span of her payments. 16 payments in 8 days reach
        // two a day, 13 in 7 days do not. Seven days still count as recent and eight do not, and
        // 500 cents are enough where 499 are not.
        var then = Ago(daysAgo * Day);
        Common.InstalledAt = then;
        Common.LastRevenueTime = then;
        Saved.FirstRevenueTime = (long)then;

        Assert.Equal(segment, (ClientType)RFMModel.Instance.GetClientTypeByRFM());
    }

    [Fact]
    public void OnlyHerOwnGroupsTestIsThePlayers()
    {
        // A null key stands for no test at all and passes both before and after the group is set.
        string?[] keys = [null, ABTestKeys.CARD_PASS_LEVEL, ABTestKeys.HOME_RV];
        Assert.Equal([true, false, false], keys.Select(ABTestManager.Instance.CheckABTest));

        ChangeableConfig.Instance.SetGroupId("CardPass_B");
        Assert.Equal([true, true, false], keys.Select(ABTestManager.Instance.CheckABTest));
        Assert.True(Game.Cards.Rules.CardPassModle.Instance.IsVariantB());
    }

    [Fact]
    public void AFeatureStaysShutOnTheMapsBeforeItsOwn()
    {
        Utils.SaveToLocal(
            "controlcenter",
            """
            {"maincontrol": [{"Id": "Pet", "UnlockType": [%], "UnlockParam": [20005]}], "mainui": [], "mainuientrance": [], "schedule": []}
            """.Replace("%", $"{(int)UnlockType.ArriveLevel}")
        );
        ControlCenterModel.Init();
        Assert.False(ControlCenterModel.IsUnlockInMap(eMainControl.Pet, 20));
        CardsPast.SetLevel(6);
        // The level now satisfies the condition, yet map 19 stays shut because 20005 belongs to
        // map 20.
        Assert.Equal(
            (false, true),
            (ControlCenterModel.IsUnlockInMap(eMainControl.Pet, 19), ControlCenterModel.IsUnlockInMap(eMainControl.Pet, 20))
        );
        // Pet has no condition of this type, and asking for its parameter gives 0, not an error.
        Assert.Equal(0, ControlCenterModel.GetUnlockParam(eMainControl.Pet, UnlockType.PlayerType));
    }

    /// <summary>
    /// The clock is cast to a signed number so that the subtraction works, and 1000L makes the
    /// product a long, which many days in milliseconds need. A negative argument gives a moment
    /// ahead: Ago(-60) lies 60,000 milliseconds in the future.
    /// </summary>
    private static ulong Ago(int seconds) => (ulong)((long)DeviceHelper.CurrentTimeMillis() - seconds * 1000L);
}
