using System.Collections;
using Engine;
using Game.Events.Race;
using Game.Frame;
using Game.UI;
using Sdk.Storage;

namespace Game.Events.Slot;

// The standings below the machine. Her own cell keeps the place and score that she saw last until it has travelled to the new
// place.
public sealed partial class ActivityUISlotPanel
{
    private const string RankGroup = "Root/SafeArea/RankGroup";
    private const float CellGap = 14;

    private DataProxy _rankDataProxy = null!;
    private Race.Model _rankModel = null!;
    private TableView _tableRankList = null!;
    private GameObject _rankCellPrefab = null!;
    private GameObject _rankMask = null!;

    // Copies of her cell at the left and the right edge, for while it is scrolled out of sight.
    private RankItemCell _self1 = null!;
    private RankItemCell _self2 = null!;

    private static StorageRank Standing => Model.GetStorageRank();

    private int LastIndex => Math.Clamp(Standing.PlayerLastRank, 1, _rankDataProxy.Properties.Count) - 1;

    public bool IsRankChanging() => _rankMask.Active;

    public void SetRankChanging(bool value) => _rankMask.Active = value;

    public void OnPlayerScoreChanged(float delayShow = 0)
    {
        SetRankChanging(true);
        StartRoutine(DelayUpdateRank(delayShow));
    }

    public RankItemCell? GetCurrentCell() => OwnCell(_rankDataProxy.PlayerProoerty.MyRank - 1);

    public RankItemCell? GetLastCell() => OwnCell(LastIndex);

    public void TryShowFirstRewardTip() => (_tableRankList.GetCell(0) as RankItemCell)?.ShowRankTip(1);

    private RankItemCell? OwnCell(int index) =>
        _self1.Node.Active ? _self1
        : _self2.Node.Active ? _self2
        : _tableRankList.GetCell(index) as RankItemCell;

    private void SetUpRankList()
    {
        _rankModel = Model.Rank!;
        _rankModel.StartAI();
        _rankModel.UpdateAI();
        _rankModel.ReSortRank(isForce: true);
        _rankDataProxy = DataProxy.Create(_rankModel);
        _rankDataProxy.SortAsLastRank();
        (_rankCellPrefab, _rankMask) = (GetItem(RankGroup + "/Viewport/Content/SlotRankItem"), GetItem("Root/SafeArea/RankMask"));
        (_self1, _self2) = (Pin("L"), Pin("R"));
        _tableRankList = GetItem<TableView>(RankGroup);
        _tableRankList.Offset = new Vector4(CellGap / 2, 0, CellGap / 2, 0);
        _tableRankList.Init(
            _ => _rankDataProxy.Properties.Count,
            (_, _) => _rankCellPrefab.Size.X + CellGap,
            (table, index) => table.DequeueReusabelCell(index) ?? NewCell(_tableRankList.content),
            (cell, index) => SetRankItem(cell.Node, index),
            static (_, index) => index < 0 ? "NULL" : "RANKCELL"
        );
        ReloadRankList(TableView.ReloadType.ScrollTo);

        RankItemCell Pin(string edge)
        {
            var cell = NewCell(GetItem($"{RankGroup}/{edge}"));
            (cell.Node.Position, cell.Node.Active) = (Vector2.Zero, false);
            return cell;
        }
    }

    private RankItemCell NewCell(GameObject parent)
    {
        var cell = GameObject.Instantiate(_rankCellPrefab, parent).GetOrAdd<RankItemCell>();
        cell.Node.Active = true;
        cell.OnCreated();
        return cell;
    }

    private void SetRankItem(GameObject cell, int index) => cell.GetOrAdd<RankItemCell>().SetData(_rankDataProxy, index);

    private void ReloadRankList(TableView.ReloadType how)
    {
        _tableRankList.ReloadData(how, LastIndex);
        SetRankItem(_self1.Node, LastIndex);
        SetRankItem(_self2.Node, LastIndex);
    }

    /// <summary>For a spin: her cell is brought into view and stays there.</summary>
    private void HoldRankList()
    {
        _tableRankList.ScrollRect.Halt();
        SetRankChanging(true);
        if (_self1.Node.Active || _self2.Node.Active)
            _tableRankList.ScrollToTargetIndex(0, LastIndex, Engine.Animation.Ease.OutCubic, DollarSeconds);
    }

    private void KeepPins()
    {
        var (own, stands) = (_tableRankList.GetCell(LastIndex)?.Node.CanvasPosition.X, _tableRankList.ScrollEnable);
        _self1.Node.Active =
            stands && (own is { } x ? x < _self1.Node.CanvasPosition.X - 1 : LastIndex < _tableRankList.MinVisibleIndex);
        _self2.Node.Active =
            stands && (own is { } at ? at > _self2.Node.CanvasPosition.X + 1 : LastIndex > _tableRankList.MaxVisibleIndex);
    }

    // A schedule that comes meanwhile builds the race anew, and the old one has no rivals left.
    private void ReadStandings()
    {
        _rankModel = Model.Rank!;
        _rankModel.ReSortRank();
        _rankDataProxy = DataProxy.Create(_rankModel);
    }

    private IEnumerator DelayUpdateRank(float delay)
    {
        while (CommonCutSceneCtrl.Instance.IsInCutScene())
            yield return null;
        ReadStandings();
        yield return delay > 0 ? Wait.Seconds(delay) : null;
        var place = _rankDataProxy.PlayerProoerty.MyRank;
        if (place != Standing.PlayerLastRank)
            Play("sfx_ui_Event_Leaderboardup");
        _tableRankList.MoveCellToTargetIndex(LastIndex, place - 1, OnShowRankChangedComplete);
    }

    private void OnShowRankChangedComplete()
    {
        if (!this)
            return;
        OnRankChanged();
        ReloadRankList(TableView.ReloadType.Keep);
        SetRankChanging(IsRunning());
    }

    private void OnRankChanged() =>
        (Standing.PlayerLastRank, Standing.PlayerLastScore) = (
            _rankDataProxy.PlayerProoerty.MyRank,
            _rankDataProxy.PlayerProoerty.MyScore
        );

    // A rival has passed her.
    private void OnSelfRankUpdateEvent(BaseEvent message)
    {
        if (
            message is not ActivitySelfRankUpdateEvent { activity.ActivityType: SlotActivityModel.Type }
            || isLeaving
            || IsRankChanging()
            || IsRunning()
            || inRewardFlow
            || Model.Rank is not { Properties.Count: > 0 } race
        )
            return;
        _rankDataProxy = DataProxy.Create(_rankModel = race);
        OnShowRankChangedComplete();
    }
}
