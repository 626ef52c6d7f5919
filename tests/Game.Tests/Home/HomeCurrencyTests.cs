/*
 * Checks the limits of the star and wand counts and which changes are told to others. Changes made
 * with disEvent off count in full but raise neither an event nor the flag for new wands.
 */
using Engine;
using Game.Frame;
using Game.Wallet;

namespace Game.Tests.Home;

public sealed class HomeCurrencyTests : Scene
{
    [Fact]
    public void StarsAreSpentWholeOrNotAtAllAndNeverTurnNegative()
    {
        Host.Step(0.1f);
        var told = new List<(int, int)>();
        EventDispatcher.Instance.AddEventListener(EventEnum.STAR_CHANGED, message =>
            told.Add((((StarChangedEvent)message).CurrentNumber, ((StarChangedEvent)message).ChangedNumber))
        );
        var stars = StarModel.Instance;
        // The negative number becomes 0, so the 4 stars added next are all there are. Paying 5 is
        // refused whole, and paying 4 leaves 0.
        stars.SetStarNumber(-3);
        Assert.False(stars.AddStar(0));
        Assert.True(stars.AddStar(4, disEvent: false));
        Assert.False(stars.CostStar(5));
        Assert.True(UserData.Instance.CosumeRes(ResourceId.Star, 4));
        Host.Step(0.1f);
        // Nobody was told of the four stars that came in.
        Assert.Equal([(0, -4)], told);
        // Adding one more at the highest number stays there instead of wrapping round to a
        // negative one.
        stars.AddStar(int.MaxValue);
        stars.AddStar(1);
        Assert.Equal(int.MaxValue, stars.StarNumber);
    }

    [Fact]
    public void NewWandsAreNewsOnce()
    {
        var wands = MagicWandModel.Instance;
        wands.AddMagicWand(1, disEvent: false);
        Assert.False(wands.MagicWandIncreased);
        wands.AddMagicWand(1);
        wands.AddMagicWand(1);
        Assert.Equal(3, wands.MagicWandNumber);
        Assert.True(wands.MagicWandIncreased);
        // Reading the flag has cleared it.
        Assert.False(wands.MagicWandIncreased);
    }
}
