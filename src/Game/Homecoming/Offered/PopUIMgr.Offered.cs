using Engine;

namespace Game.Homecoming;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PopUIMgr
{
    public void AddPop(IUIPop? ui)
    {
        if (ui is null)
            Log.Warning("A pop-up without a model is not queued");
        else
            lstPops.Add(new UIPopData(ui));
    }
}
