using Engine;

namespace Game.Downloads;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PreloadSubSystem
{
    public GameObject? GetPrefab(PrefabName resName) => PreloadPrefabs.GetValueOrDefault(resName);
}
