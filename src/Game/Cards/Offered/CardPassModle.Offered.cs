namespace Game.Cards.Rules;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassModle
{
    public CardPassData? GetCardPassDataBySGameResName(string name) => Find(pass => pass.OpenSGamePrefabs.Contains(name));
}
