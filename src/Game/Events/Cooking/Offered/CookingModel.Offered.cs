namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CookingModel
{
    public bool CheckAutoPop()
    {
        if (!IsActivityInRewardWithRes())
            return false;
        Tell(BIType.PopShow, ("pop_name", BIActivityType));
        return true;
    }
}
