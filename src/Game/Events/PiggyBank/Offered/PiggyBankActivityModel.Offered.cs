using Game.Config.General;
using Game.Store;
using Sdk.Storage;

namespace Game.Events.PiggyBank;

public sealed partial class PiggyBankActivityModel
{
    /// <inheritdoc cref="GetOrBegin"/>
    public StorageActivityPiggyBankOneData GetOneData(string configId = "") => GetOrBegin(configId);

    /// <inheritdoc cref="GetOrBeginRun"/>
    public StorageActivityPiggyBank GetStorageActivityData() => GetOrBeginRun();

    public void InitStorageActivityData() => GetOrBeginRun();

    /// <summary>The player's bank. Her record of the run begins with the first call.</summary>
    public string GetNowConfigId()
    {
        LeaveLostBank();
        return GetOrBeginRun().NowDataId;
    }

    public void CheckAllOpenState() => OpenAllBanks(GetOrBeginRun());

    /// <summary>Adds what a win brings, and shows it.</summary>
    public void PopUI() => PopUI(AddRandomDiamondData());

    /// <summary>Pays out the bank that the row sells; neither the transaction nor the extra is needed.</summary>
    public void PurchasedSuccessfully(Shop row, string transactionId, StoreModel.BIIAPExtra? extra) =>
        PurchasedSuccessfully(row, PayoutOf(StorageKey, GetConfigIdByShopConfigId(row.Id)));
}
