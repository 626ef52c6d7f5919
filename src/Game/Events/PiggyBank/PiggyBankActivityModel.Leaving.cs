using Game.Events.Activity;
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
            var over = Runs.Where(run => run.Key != StorageKey || StateNow == State.Closed)
                .Where(run => EndOf(run.Value) <= GetTimeStamp());
            var (key, last) = over.OrderBy(static run => EndOf(run.Value)).LastOrDefault();
            if (last is null || last.IsFinishAll)
                return null;
            return BankIn(key) is { } bank && bank.Coins >= bank.Row.RewardDown ? key : null;
        }
    }

    /// <summary>The bank that the player has, or had, in a run, and what is in it.</summary>
    public static (PiggyBankActivityConfig Row, int Coins)? BankIn(string run) =>
        Runs.GetValueOrDefault(run) is { } record && Tables.RowOf(record.NowDataId) is { } row
            ? (row, RecordOf(run, row.Id)?.DiamondData ?? 0)
            : null;

    /// <summary>The step at home.</summary>
    public bool OfferLastChance() => LeavingRun is not null && WorldCheckModel.Instance.OpenAfterWinnings(OpenLastChance);

    public void CheckActivityEndTimeOut() => CheckEnd(StorageKey);

    /// <summary>When the run is over, the bank is closed and the pelican says so.</summary>
    public void CheckEnd(string run)
    {
        if (run == StorageKey && (!IsActivityResAllDownloaded() || IsActivityOpened()))
            return;
        Runs.GetValueOrDefault(run)?.IsFinishAll = true;
        PiggyBankLeadController.Open(PiggyBankLeadController.HotelPiggyBankLeadType.EndActivity);
    }

    // At home the last chance is offered as soon as she has closed her windows; elsewhere on her next return.
    protected override void OnActivityStateUpdate(State stateOld, State stateNew)
    {
        if (stateNew == State.Closed && HomeBar.Instance is not null && WorldCheckModel.Instance.IsOver)
            WorldCheckModel.Instance.RunStep(LastChanceStep);
    }

    // Looks again for the run, because some time may have passed.
    private bool OpenLastChance() =>
        LeavingRun is { } run
        && UIManager.Instance.OpenWindow(PiggyBankWarningController.Path, UIWindowType.PopupTip, run) is not null;

    private static long EndOf(StorageActivityPiggyBank run) =>
        run.AllPiggyBankData.Values.Select(static bank => bank.EndTimestamp).DefaultIfEmpty(long.MaxValue).Max();
}
