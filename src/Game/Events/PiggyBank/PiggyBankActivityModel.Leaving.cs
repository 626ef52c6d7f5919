using Game.Events.Activity;
using Game.Home;
using Game.Homecoming;
using Game.UI;
using Sdk.Storage;

namespace Game.Events.PiggyBank;

// The end of a run. A bank that can still be bought then is offered once more: in its own window if that is open, else at home,
// where the next run may have begun already.
public sealed partial class PiggyBankActivityModel
{
    public const string LastChanceStep = "PiggyBankLastChance";

    /// <summary>The last run that is over, while its bank can be bought and was not refused; null when there is none.</summary>
    public string? LeavingRun
    {
        get
        {
            var (key, last) = Runs.Where(run => run.Key != StorageKey || state == State.Closed)
                .Where(run => EndOf(run.Value) <= GetTimeStamp())
                .OrderBy(static run => EndOf(run.Value))
                .LastOrDefault();
            if (last is not { IsFinishAll: false } || BankIn(key) is not var (row, coins))
                return null;
            return coins >= row.RewardDown ? key : null;
        }
    }

    /// <summary>The bank that the player has, or had, in a run, and what is in it.</summary>
    public static (PiggyBankActivityConfig Row, int Coins)? BankIn(string run) =>
        Runs.GetValueOrDefault(run) is { } record && Tables.RowOf(record.NowDataId) is { } row
            ? (row, record.AllPiggyBankData.GetValueOrDefault(row.Id)?.DiamondData ?? 0)
            : null;

    /// <summary>The step at home.</summary>
    public bool OfferLastChance() =>
        LeavingRun is not null
        && WorldCheckModel.Instance.OpenAfterWinnings(() =>
            LeavingRun is { } run
            && UIManager.Instance.OpenWindow(PiggyBankWarningController.Path, UIWindowType.PopupTip, run) is not null
        );

    public void CheckActivityEndTimeOut() => CheckEnd(StorageKey);

    /// <summary>When the run is over, the bank is closed and the pelican says so.</summary>
    public void CheckEnd(string run)
    {
        if (run == StorageKey && (!IsActivityResAllDownloaded() || IsActivityOpened()))
            return;
        Runs.GetValueOrDefault(run)?.IsFinishAll = true;
        PiggyBankLeadController.Open(PiggyBankLeadController.HotelPiggyBankLeadType.EndActivity);
    }

    // At home, without an open window, the event is reported at once; else on the next return home.
    protected override void OnActivityStateUpdate(State stateOld, State stateNew)
    {
        if (
            stateNew == State.Closed
            && UIMainGroupController.Instance is { IsOut: false }
            && !WorldCheckModel.Instance.IsInCheck
            && !WorldCheckModel.IsHeld
        )
            WorldCheckModel.Instance.RunStep(LastChanceStep);
    }

    private static long EndOf(StorageActivityPiggyBank run) =>
        run.AllPiggyBankData.Values.Select(static bank => bank.EndTimestamp).DefaultIfEmpty(long.MaxValue).Max();
}
