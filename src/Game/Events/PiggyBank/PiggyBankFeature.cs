/*
 * Plugs the piggy bank into the game: its table, activity, home check and button, store grant,
 * debug commands and sample windows are all handed to the Sockets in Plug. They work on the one
 * shared PiggyBankActivityModel, reached through Bank. The samples and commands change that bank
 * through Hold, Fill and Change before anything is shown, while CheckTables holds the shipped
 * banks against the shop's rows.
 */
using Game.Config;
using Game.Events.Activity;
using Game.Frame;
using Game.Homecoming;
using Game.Store;
using Game.UI;
using static Game.Events.PiggyBank.PiggyBankLeadController;
using static Game.Frame.DebugCfg;

namespace Game.Events.PiggyBank;

/// <summary>The piggy bank: wins fill it, and buying it pays the coins in it.</summary>
public sealed class PiggyBankFeature : Feature
{
    private static PiggyBankActivityModel Bank => PiggyBankActivityModel.Instance;

    public override void Plug(Sockets game)
    {
        game.Table(PiggyBankActivityConfigManager.Shipped);
        // Hold(0.4f) leaves the bank at four tenths of its maximum: with a RewardUp of 1000 it
        // holds 400 coins.
        game.Activity<PiggyBankActivityModel>(past: static _ => Hold(0.4f));
        game.AtHome("PiggyBankCheck", static () => Bank.PiggyBankCheck());
        game.HomeButton(HomeColumn.Right, (int)HomeBar.ButtonType.PiggyBank, PiggyBankButtonController.CreateAtHome);
        // Readiness and payment are both asked of the bank with the same row and order, so neither
        // can go by another purchase.
        game.Sells(
            new StoreGrant(eStoreProductType.PiggyBank, static (row, order) => Bank.PopRewardUIWindow(row, order))
            {
                IsReady = static (row, order) => Bank.CanPay(row, order),
            }
        );
        game.Check(CheckTables);
        // Commands wrapped in Change refuse to run while the event is not open, and announce the
        // update afterwards. The others call the bank directly, and Fill makes its own check.
        game.Commands("Piggy bank", static () =>
            [
                new("Forget the piggy banks", static (_, _) => Bank.DEBUG_ClearStorageActivityData()),
                new("Begin the run's banks anew", static (_, _) => Change(Bank.ForceResetStorageActivityData)),
                new("Show the piggy bank's state", static (_, _) =>
                    Change(static () =>
                        CommonUtils.Tell(
                            $"Bank {Bank.GetActivedPiggyId()}, {Bank.GetPiggyBankLeftTimeString()} left, not yet opened: {Bank.GetAutoOpenState()}\n"
                                + $"Hers: {string.Join(' ', PiggyBankActivityConfigManager.Instance.PiggyBankIdList.Where(Bank.CheckIfCanOpen))}"
                        )
                    )
                ),
                new("Next piggy bank", static (_, _) => Bank.SelectNextConfigId()),
                new("Fill the piggy bank\ncoins that it holds (one win more)", static (coins, _) => Fill(coins)),
                Closes("Present the piggy bank", static (_, _) => Change(static () => Open(HotelPiggyBankLeadType.FirstOpen))),
            ]
        );
        // The same window is sampled three times because its look depends on the coins. A share of
        // 1 gives exactly RewardUp, which counts as full, so the bar is hidden and the description
        // shown instead.
        Sample(PiggyBankMainUIController.Path, 0.8f, static () => PiggyBankMainUIController.Open());
        Sample(PiggyBankMainUIController.Path + " low", 0.15f, static () => PiggyBankMainUIController.Open());
        Sample(PiggyBankMainUIController.Path + " full", 1, static () => PiggyBankMainUIController.Open());
        Sample(PiggyBankWarningController.Path, 0.9f, static () =>
            UIManager.Instance.OpenWindow(PiggyBankWarningController.Path, UIWindowType.PopupTip)
        );
        Sample(PiggyBankHelpController.Path, 0, static () =>
            UIManager.Instance.OpenWindow(PiggyBankHelpController.Path, UIWindowType.PopupTip)
        );
        Sample(PiggyBankLeadController.Path, 0, static () => Open(HotelPiggyBankLeadType.FirstOpen));
        Sample(PiggyBankRewardAniController.Path, 0.5f, static () => PiggyBankActivityModel.PopUI(640));
        // The 9000 reaches the window as its first argument, which it reads as the coins to show;
        // without it the window would close at once.
        Sample(PiggyBankRewardController.Path, 1, static () =>
            UIManager.Instance.OpenWindow(PiggyBankRewardController.Path, UIWindowType.Fixed, 9000)
        );

        // The order matters: an event must be running before Hold can find a bank's row, and the
        // coins must be set before the window opens, because it reads them while opening.
        void Sample(string path, float share, Action open) => game.Sample(path, () =>
            {
                if (!Bank.IsActivityOpened())
                    TestSchedule.Start(Bank);
                Hold(share);
                open();
            });
    }

    // Fills the player's bank up to that share. She has seen all of it before.
    private static void Hold(float share)
    {
        var bank = Bank.GetOrBegin();
        // Otherwise the bank's window would put the pelican's introduction on top of itself.
        bank.OldManOpenState = true;
        // Needs a config row. The cast drops fractions: 0.15 of 990 is 148.5 and becomes 148.
        bank.DiamondData = (int)(share * Bank.GetConfig()!.RewardUp);
        // Both counts are set alike, so that no gain is left between them.
        bank.LastDiamondData = bank.DiamondData;
    }

    // Also after the event's end, when a bank can still be bought.
    private static void Fill(string coins)
    {
        if (Bank.GetConfig() is null)
            throw new FormatException("There is no piggy bank.");
        // A number replaces what the bank holds: 500 leaves 500, whatever was there before. An
        // empty text leaves the amount to the model.
        if (coins.Length > 0)
            Bank.GetOrBegin().DiamondData = Number(coins);
        else
            Bank.AddRandomDiamondData();
        // Fill does not go through Change and queues no update, so the buttons are reloaded by
        // hand. Without a home bar there is nothing to reload.
        HomeBar.Instance?.Node.GetBelow<PiggyBankButtonController>().ForEach(static button => button.ReloadFromData());
    }

    private static void Change(Action change)
    {
        // Checked before the change, so a refused command leaves the bank as it was. The update is
        // queued only after the change has run without throwing.
        if (!Bank.Debug_IsActivityOpened())
            throw new FormatException("The piggy bank is not open.");
        change();
        EventDispatcher.Queue(EventEnum.ACTIVITY_UPDATE);
    }

    private static void CheckTables(ConfigCheck check)
    {
        var file = PiggyBankActivityConfigManager.Shipped;
        var banks = file.GetAllPiggyBankActivityConfigs();
        check.At(file.ResourcePath!);
        if (file.Fault() is { } fault)
            check.Fault($"cannot be played: {fault}");
        // Only shop rows of the piggy bank's own product type count: a bank that points to an
        // existing row of another type is reported as unknown.
        HashSet<int> sold =
        [
            .. Config
                .PlayerGroups.ClientUserGroupConfigManager.Instance.UserShopList.Where(static row =>
                    row.ProductType == (int)eStoreProductType.PiggyBank
                )
                .Select(static row => row.Id),
        ];
        check.Each(
            file,
            "activityconfig",
            banks,
            static row => row.ShopItemId,
            row =>
            {
                check.Known("piggy bank in the shop", sold, row.ShopItemId);
                // As texts, ids sort by number only when they are equally long: "10" comes before
                // "9", but after "09".
                if (row.Id.Length != banks[0].Id.Length)
                    check.Fault("has an id of another length than the first, and would come out of turn");
            }
        );
    }
}
