/*
 * Answers a level's questions to its host without showing or storing anything. Story and
 * introduction call back at once, items are used without being paid for, and offers, results and
 * reports go nowhere. HotelSimulation.Play creates one per level with the terms from Usual. The
 * virtual methods let a subclass listen in or answer differently.
 */
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>A host without wallet or windows. The player owns everything, at one upgrade level.</summary>
public class SimulatedHost(MapCfgSet tables, LevelTerms terms) : IHotelHost
{
    /// <summary>
    /// From the item's id to its effect in a level; Spend passes None for an item that is not
    /// listed here.
    /// </summary>
    private static readonly Dictionary<int, eBoosterType> Boosters = new()
    {
        [BoosterItems.FlyingShoes] = eBoosterType.MoveSpeedAddition,
        [BoosterItems.Hourglass] = eBoosterType.WorkTimeAddition,
        [BoosterItems.DoubleTips] = eBoosterType.CoinAddition,
        [BoosterItems.Sweets] = eBoosterType.ResetPatient,
        [BoosterItems.HelpingHand] = eBoosterType.FinishNow,
    };

    public LevelTerms Terms { get; set; } = terms;

    /// <summary>The level of all upgrades, from 0; an upgrade with fewer levels is at its highest.</summary>
    public int UpgradeLevel { get; set; }

    public bool IsInTheGame => false;

    public bool IsBuyingChance => false;

    /// <summary>The terms of a player for whom likes, smiles and matching rooms count.</summary>
    public static LevelTerms Usual(int levelId) =>
        new(levelId)
        {
            IsEnableLike = true,
            IsEnableSmile = true,
            IsEnableMatchRoom = true,
        };

    /// <summary>
    /// The highest row of the item that is not above UpgradeLevel. With rows 0, 1 and 2, an
    /// UpgradeLevel of 1 gives 1 and one of 5 gives 2. Null means that the item has no such row.
    /// </summary>
    public virtual int? LevelOf(int itemId)
    {
        int? level = null;
        foreach (var row in tables.HotelUpgradeConfigs)
        {
            // The rows may come in any order, since the whole table is read and the maximum kept.
            if (row.ItemId == itemId && row.Level <= UpgradeLevel)
                level = Math.Max(level ?? 0, row.Level);
        }
        return level;
    }

    public LevelTerms GetTerms() => Terms;

    public virtual void Enter(HotelLevelCollection level) { }

    /// <summary>
    /// Calls back before it returns, so the level goes on without a frame in between.
    /// </summary>
    public virtual void TellStory(HotelLevelCollection level, Action told) => told();

    public virtual void Introduce(Action shown) => shown();

    /// <summary>
    /// The gift flag makes no difference here, as nothing is taken from a stock either way.
    /// </summary>
    public void Spend(HotelLevelCollection level, int itemId, bool gift) =>
        level.OnItemUse(itemId, Boosters.GetValueOrDefault(itemId, eBoosterType.None));

    /// <summary>
    /// Leaves the offer unanswered. HotelSimulation.Play sees IsOffering after the frame, gives up
    /// the chance and ends the level.
    /// </summary>
    public virtual void Offer(HotelLevelCollection level) { }

    public virtual void Settle(HotelLevelCollection level, LevelOutcome outcome) { }

    public virtual void ShowResult(HotelLevelCollection level) { }

    public virtual void Raise(BaseEvent message) { }

    public virtual void Report(GameEventType type, int? about = null, bool once = false) { }

    /// <summary>
    /// Goes through Report, so an override of that receives the milestones too.
    /// </summary>
    public void ReportMilestone(GameEventType type) => Report(type);
}
