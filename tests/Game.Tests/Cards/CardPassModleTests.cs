using Game.Cards.Rules;
using Game.Config;

namespace Game.Tests.Cards;

public class CardPassModleTests
{
    private static TableCardPassConfig Row(int id, string name, string name2 = "") =>
        new(
            new() { Id = id, PassResBtnName = $"button{id}" },
            new()
            {
                Name = name,
                Name2 = name2,
                HancCardCount = 5,
            }
        );

    [Fact]
    public void LevelsKeepTheirPlaceInSpiteOfMissingAndDamagedLayouts()
    {
        var files = new Dictionary<string, string>
        {
            ["1"] = """{"cardDataList":[{"cardSort":1},{"cardSort":2,"cardType":8}]}""",
            ["1_B"] = """{"cardDataList":[{"cardSort":1}]}""",
            ["2"] = "{broken",
        };
        string? Read(string path) => files.GetValueOrDefault(path[CardPassModle.LayoutPath.Length..]);
        var levels = new CardPassModle();
        Assert.True(
            levels.Load(
                new()
                {
                    [7] = [Row(20001, "1"), Row(20002, "1", "gone"), Row(20003, "1", "2"), Row(20004, "gone")],
                    [8] = [Row(20001, "1")],
                },
                new() { [7] = [Row(20001, "1")] },
                Read
            )
        );

        // An unknown group plays the first one's levels.
        Assert.Equal([20001, 20002, 20003], levels.CardPassList.Select(pass => pass.Id));
        Assert.All(levels.CardPassList, pass => Assert.Null(pass.CardDataList2));
        Assert.Equal(3, levels.Problems.Count);
        Assert.Equal(20002, levels.GetCardPassDataByPassResBtnName("button20002")!.Id);
        Assert.Equal(20001, levels.GetCardPassDataByPassIndex(99)!.Id);
        Assert.Null(levels.GetCardPassDataByMapType(5, MapType.MapEctype));

        levels.IsVariantB = static () => true;
        Assert.Single(levels.GetFirstPassData()!.CardDataList);
        levels.RefreshCardPassDataList(8);
        Assert.Single(levels.CardPassList);

        // Without B levels the test group plays the normal ones.
        levels.Load(new() { [7] = [Row(20001, "1")] }, [], Read);
        Assert.Equal(2, levels.GetFirstPassData()!.CardDataList.Count);
    }
}
