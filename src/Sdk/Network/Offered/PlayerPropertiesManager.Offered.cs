/*
 * Reads the marketing override from Common; a null Common gives false.
 */
namespace Sdk.Network;

public sealed partial class PlayerPropertiesManager
{
    public bool PlayerPurchaseTypeMarketingOverride => Common?.AdsUserGroupMarketingOverride == true;
}
