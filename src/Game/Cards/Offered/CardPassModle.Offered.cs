/*
 * Finds a level by a name listed in its OpenSGamePrefabs.
 */
namespace Game.Cards.Rules;

public sealed partial class CardPassModle
{
    public CardPassData? GetCardPassDataBySGameResName(string name) => Find(pass => pass.OpenSGamePrefabs.Contains(name));
}
