/*
 * Enters one level twice, the second time as a retry, and sends the same one-time event each time,
 * to compare the statistics with the counts in the save.
 */
using Game.Hotel;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tests.Hotel;

public sealed class LevelCountTests : HotelScene
{
    [Fact]
    public void EntriesAreCountedOnKnownMapsAndAFirstTimeIsToldOnce()
    {
        var told = Told.Of<Protocol.BiEventQuillane>();
        foreach (var data in (string[])["first", "second"])
        {
            GameBIManager.Instance.EnterLevel(11_004, isRetry: data == "second");
            GameBIManager.Instance.SendOneTimeBI(GameEventType.GameEventThrowGood, data);
        }
        GameHelper.Instance.AddLevelFailureCount(77_001);

        // Only the event with "first" gets through, and the failure on map 77 leaves its count at
        // 0.
        Assert.Equal("first", Assert.Single(told).GameEvent.Data1);
        Assert.Equal("retry", GameBIManager.Instance.LevelInfo.EnterMode);
        Assert.Equal((2, 0), (GameHelper.Instance.GetLevelEnterTime(11_004), GameHelper.Instance.GetLevelFailureCount(77_001)));
    }
}
