/*
 * Turns the player into each prepared profile and checks that she stands at the expected level
 * with stars, enough coins to play on and no lines in the log.
 */
using Engine;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Debug;
using Game.Frame;
using Sdk.Storage;

namespace Game.Tests.Debug;

public sealed class ReadyPlayerTests : Scene
{
    [Theory]
    [InlineData("day2", 25)]
    [InlineData("week2", 200)]
    [InlineData("veteran", 500)]
    public void SheCanPlayHerNextLevelAndGetsNoSecondWelcome(string name, int level)
    {
        Host.Step(0.1f);
        ReadyPlayers.Become(ReadyPlayers.Find(name)!);
        Assert.Equal(level, CardPassModle.LevelNumber);
        Assert.InRange(MapDifferenceUtil.Instance.GetCurStorageCardPassDataByPassId(MapType.MapNormal, 20020).StarNum, 1, 3);
        Assert.True(CardPassCtrl.IsCoinEnough(CardPassModle.Instance.NextLevel!, 1));
        Assert.True(UserData.Instance.GetRes(ResourceId.Star) > 0);
        // RunOnce returning false means its one-time action counts as done, so a prepared player
        // is not treated as new.
        Assert.False(StorageManager.RunOnce(static () => { }));
        Assert.Empty(Lines);
    }
}
