/*
 * Parses the text columns of the room item tables, with malformed entries among the good ones.
 */
using Game.Config.Rooms;

namespace Game.Tests.Config;

public sealed class HomeTableTests
{
    [Fact]
    public void PartsThatDependOnOtherNodesAreReadFromTheirColumns()
    {
        // A backslash becomes a slash, entries that are empty or lack a comma drop out, and 1203_2
        // yields the number 1203.
        Assert.Equal(
            [new(1203, "Root/Lamp", "1203_2"), new(7, "Bow", "7")],
            PartAlongWithItem.Parse("""1203_2,Root\Lamp||oops|7,Bow""")
        );
        Assert.Empty(PartAlongWithItem.Parse(""));
        Assert.Equal(
            new Dictionary<string, int> { ["Bow"] = 12, ["Cup"] = 14 },
            PartAlongWithItem.ParseNodes("Bow#12,oops,Cup#14")
        );
    }
}
