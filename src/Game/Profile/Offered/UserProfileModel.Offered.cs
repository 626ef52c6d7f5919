using Game.Config.General;

namespace Game.Profile;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UserProfileModel
{
    public UserPortrait GetPortraitConfig(int itemId) => RowOrFirst(Rows.Find(row => row.ItemId == itemId)?.Id ?? 0);
}
