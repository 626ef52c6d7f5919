/*
 * Looks up rows, pictures and reward texts in the game's own tables and checks that each key leads
 * to the very row it was taken from. Finds does this for whole lists; the other tests compare a
 * few chosen ids, among them -1 for something that does not exist. The theories at the end need no
 * tables of their own and pin down small calculations by worked numbers.
 */
using Engine;
using Game.Cards.Rules;
using Game.Cards.Skins;
using Game.Config;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Frame;
using Game.Hotel;
using Game.LevelMap;
using Game.Rooms;
using Game.Social;
using Game.Tests.Hotel;

namespace Game.Tests.Config;

public sealed class LookUpTests : HotelScene
{
    [Fact]
    public void EveryRowOfThePreparedHotelIsFoundByItsKey()
    {
        ClientMgr.Instance.EnterPlayedMap();
        Finds(Tables.ItemsConfigs, static row => Tables.GetItemConfigByID(row.Id));
        Finds(Tables.ResponseAreaConfigs, static row => Tables.GetResponseAreaConfigById(row.Id));
        // Several areas may share a tool, and the look-up answers with the first of them, so only
        // the first row of each ToolID is asked for.
        Finds([.. Tables.ResponseAreaConfigs.DistinctBy(static row => row.ToolID)], static row =>
            Tables.GetResponseAreaConfigByToolId(row.ToolID)
        );
        Finds(Tables.GuestGroupConfigs, static row => Tables.GetGuestGroupConfigById(row.Id));
        Finds(Tables.HotelLevelConfigs, static row => Tables.GetAnyHotelLevelConfigById(row.LevelId));
        // With this list emptied, the next look-up has to find its rows in HotelLevelConfigs. It
        // must come after the check of GetAnyHotelLevelConfigById.
        Tables.AllHotelLevelConfigs.Clear();
        Finds(Tables.HotelLevelConfigs, static row => Tables.GetHotelLevelConfigById(row.LevelId));
        Finds(Tables.CurMapCfg.HotelUpgradeConfigs, static row => Tables.GetUpgradeConfigByIDAndLevel(row.ItemId, row.Level));
    }

    [Fact]
    public void RoomsAndTheSlotsRowsAreFoundByTheirOtherKeys()
    {
        var rooms = DataVisiter.Instance;
        Finds(QZ7Utils.GetTableRoomItemTypeList(), row => rooms.GetAllTableItemType()[row.Id]);
        Finds([rooms.GetRoomCfg(1)!, rooms.GetRoomCfg(9)!], row => rooms.GetRoomCfgByResId(row.RoomRes_id));
        Assert.Equal((true, false), (LevelResVisiter.Instance.IsRoomExist(9), LevelResVisiter.Instance.IsRoomExist(77)));
        var slots = SlotsGameModle.Instance;
        slots.InitConfigPre();
        // As with the tools above, only the first row of a type can be found by that type.
        Finds([.. slots.slotsGameConfigList.DistinctBy(static row => row.slotItemType)], row =>
            slots.GetSlotGameDataConfigBySlotItemType((SlotsGameItemType)row.slotItemType)
        );
    }

    [Fact]
    public void TheCardGamesGoodsAndTheSkinsInUseHaveTheirPictures()
    {
        // Of the twenty ids from 50000 on, exactly 50001 to 50007 have a picture, so a picture too
        // many fails as well as a missing one.
        Assert.Equal(
            Enumerable.Range(50_001, 7),
            Enumerable.Range(50_000, 20).Where(static id => QZ7Utils.GetItemSprite(id) is not null)
        );
        var skins = CardSkinModel.Instance;
        Assert.NotNull(skins.GetBigIcon(skins.GetCurrentSkinIdByType(CardSkinType.Back)));
        Assert.Null(skins.GetBigIcon(-1));
        Assert.Empty(skins.GetCurrentNeedDownloadRes());
        Assert.NotNull(HotelUtils.GetCommonText());
        Assert.Empty(Lines);
    }

    [Fact]
    public void EndlessEnergyIsATimeAndAllElseACount()
    {
        // The id -1 gives no item and so an empty text. The expected time comes from the same
        // helper that the game uses, so its format may change without breaking this.
        Assert.Equal(
            ["", "x3", Game.UI.CommonUtils.GetInfinityEnergyNumText(3)],
            new[] { -1, ResourceId.Diamond, ResourceId.infinity_energy }.Select(static id =>
                HotelItemModel.ParseRewardNumText(QZ7Utils.GetItem(id), 3)
            )
        );
        Assert.DoesNotContain("3600", UserData.Instance.ParseRewardNumText(ResourceId.infinity_energy, 3600));
        // Here a plain count has no "x" before it, unlike the item texts above; type 4 is the one
        // shown as a time.
        Assert.Equal(
            ["", "3600", Game.UI.CommonUtils.GetInfinityEnergyNumText(3600)],
            new RewardsConfig?[]
            {
                null,
                new() { Type = 1 },
                new() { Type = 4 },
            }.Select(static reward => RewardsConfig.ParseRewardNumText(reward, 3600))
        );
    }

    [Fact]
    public void AHotelLetterTellsEndlessEnergyAsATimeAndTicketsAsACount()
    {
        Assert.Equal(
            ["", "x3", Game.UI.CommonUtils.GetInfinityEnergyNumText(3)],
            new[] { -1, ResourceId.FreeTicket, ResourceId.infinity_energy }.Select(static id =>
                new HotelMailModel().ParseRewardNumText(id, 3)
            )
        );
    }

    /// <summary>
    /// The level before the next one is the last won: 2 gives 1, and 9 gives 8. Once the map is
    /// complete, 9 itself is won, as no level follows it.
    /// </summary>
    [Theory, InlineData(1, false, 0), InlineData(2, false, 1), InlineData(9, false, 8), InlineData(9, true, 9)]
    public void TheLastWinOfAMapFollowsFromTheNextLevel(int next, bool isComplete, int won) =>
        Assert.Equal(won, CardUtil.GetCurMapCompletePassIdByCurRunningPassId(next, 1, 9, isComplete));

    /// <summary>
    /// 11_001 and 11_999 differ only in the last digits, 11_999 and 14_999 only in the first ones,
    /// so the answer depends on both.
    /// </summary>
    [Theory, InlineData(11_001, false), InlineData(11_999, true), InlineData(14_999, false), InlineData(99_001, true)]
    public void OnlyTheLastHotelsEndlessLevelsLeadNowhere(int level, bool leadsOn) =>
        Assert.Equal(leadsOn, Tables.IsLoopLevelNotLastMap(level));

    [Fact]
    public void ProgressIsKeptForSkinsThatExist()
    {
        var skins = CardSkinModel.Instance;
        var back = skins.GetCurrentSkinIdByType(CardSkinType.Back);
        // Progress for the unknown skin -1 is dropped without an exception and reads as 0
        // afterwards.
        Array.ForEach([back, -1], id => skins.SetSkinProgress(id, 7));
        Assert.Equal((7, 0), (skins.GetSkinProgress(back), skins.GetSkinProgress(-1)));
    }

    [Fact]
    public void AResourceComesInTheNextFrameAndThenAtOnce()
    {
        var loaded = new List<GameObject?>();
        // The first request is answered only by the step that follows, the second before any
        // further step. OfType leaves out nulls, so a failed load lowers the count.
        void Ask() => Sdk.Assets.ResourcesManager.Instance.LoadResourceAsync<GameObject>("UI/Common/Unlock", loaded.Add);
        Ask();
        Assert.Empty(loaded);
        Host.Step(0.1f);
        Ask();
        Assert.Equal(2, loaded.OfType<GameObject>().Count());
    }

    /// <summary>
    /// 5 * 0.25 * 1 * 2 is 2.5 and pays 3. Rounding before the bet would turn 1.25 into 2 and pay
    /// 4.
    /// </summary>
    [Theory, InlineData(100, 0.25f, 3, 2, 150), InlineData(5, 0.25f, 1, 2, 3), InlineData(100, 0.25f, 0, 2, 0)]
    public void TheCoinsForStarsAreRoundedUpAfterTheBet(int coins, float share, int stars, int bet, int paid) =>
        Assert.Equal(paid, CardUtil.GetSettleStarRewardGold(coins, share, stars, bet));

    /// <summary>
    /// Assert.All passes on an empty list, so emptiness is refused first. Rows are compared by
    /// reference: when two rows share a key, the one that the look-up does not return fails.
    /// </summary>
    private static void Finds<T>(List<T> rows, Func<T, T?> find)
        where T : class
    {
        Assert.NotEmpty(rows);
        Assert.All(rows, row => Assert.Same(row, find(row)));
    }
}
