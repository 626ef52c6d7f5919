/*
 * Plays a few levels of the running branch map at the end of a visit, out of the purse that the
 * main road also uses. The tuple outing carries map, wins and tries from one visit to the next.
 * Each play goes through Finish like one of the main road, and a win brings stars and treasure.
 */
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.BranchMap;
using Game.Debug;
using Game.Events.BranchMap;

namespace Levels;

// The week's branch map: after the main road she plays a little on it, as long as that leaves her enough.
internal sealed partial class PurseLife
{
    private (int Map, int Won, int Tries) outing;

    private void GoOnOuting()
    {
        var tables = QZ7CfgMapEtcConfigManager.Instance;
        // First throws when no branch event is on, so the calendar must have one running at each
        // visit.
        var open = BranchInstance.All.First(branch => RunOf(branch.ActivityType) is not null);
        var map = tables.MapEctypeConfigList.Find(row => row.Id == open.Id)!;
        if (outing.Map != map.Id)
            outing = (map.Id, 0, 0);
        for (var i = 0; i < AveragePlayer.BranchPlaysAVisit; i++)
        {
            // With levels 100 to 104, five wins make the next one 105, and the map is done.
            if (!HasWon(map.UnLockPassId) || map.PassInitId + outing.Won > map.PassEndId)
                return;
            if (!TryUse(CardItemType.FreeTicket))
            {
                if (!AveragePlayer.PaysBranchEntry(coins, Level))
                    return;
                Spend(Level.EnterGold);
                today.BranchEntries += Level.EnterGold;
            }
            var level = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(
                CardPassModle.Instance.GetCardPassDataByPassId(map.PassInitId + outing.Won)!,
                outing.Tries > 0
            );
            // Extra cards cost what they cost on her main level, by which Finish judges too.
            level.Config.AddCardCost = Level.AddCardCost;
            outing.Tries++;
            var setup = new CardLevelSetup { PaysCoins = false, EnterCount = outing.Tries };
            var play = new CardLevel(level, Shipped.Global, setup);
            play.Start(random.Range(0, int.MaxValue), []);
            Tell(LevelTasks.OfEntry(level));
            Finish(play, Level);
            if (play.State != LevelState.Won)
                continue;
            outing.Won++;
            outing.Tries = 0;
            stars += play.Counters.DecorationCount;
            today.Branch += Take(MapEctypeModle.TreasureOf(level, tables.MapTreasureConfigList));
        }
    }
}
