/*
 * Keeps the list of standings in step with the race, and plays the player's move from her saved
 * place to her new one. ReadStandings takes a sorted copy of the race into rankDataProxy, while
 * Standing still holds the last rank and score that were shown. OnPlayerScoreChanged raises the
 * mask, reads the copy and moves the cell; when the move ends, OnShowRankChangedComplete saves the
 * new place and redraws the list. Until then LastIndex points at the old place. SetUpRankList must
 * have run before the other methods are used.
 */
using System.Collections;
using Engine;
using Game.Events.Race;
using Game.Frame;
using Game.UI;
using Sdk.Storage;

namespace Game.Events.Slot;

// The standings below the machine. The player's cell keeps its last place and score until it has moved to the new place.
public sealed partial class ActivityUISlotPanel
{
    private const string RankGroup = "Root/SafeArea/RankGroup";
    private const float CellGap = 14;

    private DataProxy rankDataProxy = null!;
    private TableView tableRankList = null!;
    private GameObject rankCellPrefab = null!;
    private GameObject rankMask = null!;

    // Copies of the player's cell at the left and right edge, shown while her own is scrolled out of sight.
    private RankItemCell self1 = null!;
    private RankItemCell self2 = null!;

    private static StorageRank Standing => Model.GetStorageRank();

    /// <summary>
    /// The saved rank as a list index, held inside the list: with 10 entries, rank 0 gives 0 and
    /// rank 12 gives 9. The list needs at least one entry, because Math.Clamp throws when the upper
    /// bound is below the lower.
    /// </summary>
    private int LastIndex => Math.Clamp(Standing.PlayerLastRank, 1, rankDataProxy.Properties.Count) - 1;

    /// <summary>
    /// The mask's own state is the flag, so what is shown and what is tested can't differ.
    /// </summary>
    public bool IsRankChanging() => rankMask.Active;

    public void SetRankChanging(bool value) => rankMask.Active = value;

    /// <summary>
    /// Leaves the saved rank alone, because the move still needs it as its starting point.
    /// </summary>
    public void OnPlayerScoreChanged(float delayShow = 0)
    {
        SetRankChanging(true);
        ReadStandings();
        StartRoutine(DelayUpdateRank(delayShow));
    }

    public RankItemCell? GetCurrentCell() => OwnCell(rankDataProxy.PlayerProoerty.MyRank - 1);

    public RankItemCell? GetLastCell() => OwnCell(LastIndex);

    public void TryShowFirstRewardTip() => (tableRankList.GetCell(0) as RankItemCell)?.ShowRankTip(1);

    /// <summary>
    /// A visible edge copy goes before the real cell, which is out of sight then. The result is
    /// null when the table has no cell for the index.
    /// </summary>
    private RankItemCell? OwnCell(int index) =>
        self1.Node.Active ? self1
        : self2.Node.Active ? self2
        : tableRankList.GetCell(index) as RankItemCell;

    private void SetUpRankList()
    {
        // The rivals are started and updated before the standings are read, so that the first copy
        // has their scores.
        var race = Model.Rank!;
        race.StartAI();
        race.UpdateAI();
        ReadStandings();
        rankDataProxy.SortAsLastRank();
        rankCellPrefab = GetItem(RankGroup + "/Viewport/Content/SlotRankItem");
        rankMask = GetItem("Root/SafeArea/RankMask");
        self1 = Pin("L");
        self2 = Pin("R");
        tableRankList = GetItem<TableView>(RankGroup);
        tableRankList.Offset = new Vector4(CellGap / 2, 0, CellGap / 2, 0);
        tableRankList.Init(
            _ => rankDataProxy.Properties.Count,
            (_, _) => rankCellPrefab.Size.X + CellGap,
            (table, index) => table.DequeueReusabelCell(index) ?? NewCell(tableRankList.content),
            (cell, index) => SetRankItem(cell.Node, index),
            static (_, index) => index < 0 ? "NULL" : "RANKCELL"
        );
        ReloadRankList(TableView.ReloadType.ScrollTo);

        RankItemCell Pin(string edge)
        {
            var cell = NewCell(GetItem($"{RankGroup}/{edge}"));
            cell.Node.Position = Vector2.Zero;
            cell.Node.Active = false;
            return cell;
        }
    }

    /// <summary>
    /// Makes cells for the table and for the two edges alike. The edge copies are outside the
    /// table, so OnCreated is called here by hand.
    /// </summary>
    private RankItemCell NewCell(GameObject parent)
    {
        var cell = GameObject.Instantiate(rankCellPrefab, parent).GetOrAdd<RankItemCell>();
        cell.Node.Active = true;
        cell.OnCreated();
        return cell;
    }

    private void SetRankItem(GameObject cell, int index) => cell.GetOrAdd<RankItemCell>().SetData(rankDataProxy, index);

    private void ReloadRankList(TableView.ReloadType how)
    {
        // The edge copies are not rows of the table, so a reload doesn't reach them and they are
        // filled separately.
        tableRankList.ReloadData(how, LastIndex);
        SetRankItem(self1.Node, LastIndex);
        SetRankItem(self2.Node, LastIndex);
    }

    /// <summary>During a spin the player's cell is brought into view and stays there.</summary>
    private void HoldRankList()
    {
        tableRankList.ScrollRect.Halt();
        SetRankChanging(true);
        if (LastIndex < tableRankList.MinVisibleIndex || LastIndex > tableRankList.MaxVisibleIndex)
            ReloadRankList(TableView.ReloadType.ScrollTo);
    }

    /// <summary>
    /// Runs on each tick. The visible range gives a first answer; if the player's cell exists, its
    /// position decides instead, with one unit of tolerance: with the left copy at 100, a cell at
    /// 98.5 turns it on and one at 99.5 does not. While scrolling is disabled both copies stay
    /// hidden.
    /// </summary>
    private void KeepPins()
    {
        var isLeft = LastIndex < tableRankList.MinVisibleIndex;
        var isRight = LastIndex > tableRankList.MaxVisibleIndex;
        if (tableRankList.GetCell(LastIndex) is { } own)
        {
            isLeft = own.Node.CanvasPosition.X < self1.Node.CanvasPosition.X - 1;
            isRight = own.Node.CanvasPosition.X > self2.Node.CanvasPosition.X + 1;
        }
        self1.Node.Active = tableRankList.ScrollEnable && isLeft;
        self2.Node.Active = tableRankList.ScrollEnable && isRight;
    }

    // Copied, because a new schedule replaces the race, and the old one then has no rivals.
    private void ReadStandings()
    {
        var race = Model.Rank!;
        // Sorted before the copy, because MyRank is read from the copy as the new place.
        race.ReSortRank();
        rankDataProxy = DataProxy.Create(race);
    }

    private IEnumerator DelayUpdateRank(float delay)
    {
        // Without a delay this still waits one frame.
        yield return delay > 0 ? Wait.Seconds(delay) : null;
        var place = rankDataProxy.PlayerProoerty.MyRank;
        if (place != Standing.PlayerLastRank)
            Play("sfx_ui_Event_Leaderboardup");
        // Ranks count from 1 and the table from 0, so rank 4 is index 3.
        tableRankList.MoveCellToTargetIndex(LastIndex, place - 1, OnShowRankChangedComplete);
    }

    private void OnShowRankChangedComplete()
    {
        // The window may have been destroyed while the cell was moving.
        if (!this)
            return;
        // Saved before the reload, because LastIndex and the player's cell both read the saved
        // values.
        OnRankChanged();
        ReloadRankList(TableView.ReloadType.Keep);
        // If another spin has begun during the move, the mask stays up for it.
        SetRankChanging(IsRunning());
    }

    private void OnRankChanged()
    {
        Standing.PlayerLastRank = rankDataProxy.PlayerProoerty.MyRank;
        Standing.PlayerLastScore = rankDataProxy.PlayerProoerty.MyScore;
    }

    // Another rival has passed the player.
    private void OnSelfRankUpdateEvent(ActivitySelfRankUpdateEvent change)
    {
        if (change.activity?.ActivityType != SlotActivityModel.Type || Model.Rank is not { Properties.Count: > 0 } race)
            return;
        // While the machine is busy, it shows the new standings by itself when it is done.
        if (isLeaving || inRewardFlow || IsRankChanging() || IsRunning())
            return;
        rankDataProxy = DataProxy.Create(race);
        // Takes over the new place at once, without playing a move.
        OnShowRankChangedComplete();
    }
}
