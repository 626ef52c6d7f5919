namespace Sdk.Network;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PlayerPropertiesManager
{
    public bool PlayerPurchaseTypeMarketingOverride => Common?.AdsUserGroupMarketingOverride == true;
}
