using Engine;
using Game.Config;
using Game.Config.General;
using Game.Config.Season;

namespace Game.Events.Season;

/// <summary>Checks of the tables of the seasons.</summary>
internal static class SeasonTables
{
    public static void Check(ConfigCheck check)
    {
        var file = QZ7CfgSeassonMapConfigManager.Instance;
        var general = QZ7CfgGameConfigManager.Instance;
        var taken = new HashSet<int>();
        foreach (var season in SeasonInstance.All)
        {
            var rows = file.SeasonMapConfigList.FindAll(row => row.SeasonId == season.Id);
            check.Each(
                file,
                $"seasonmapconfig, season {season.Id}",
                rows,
                static row => row.Id,
                row =>
                {
                    var at = rows.IndexOf(row);
                    if (row.SeasonLevel != at + 1)
                        check.Fault($"should be level {at + 1}");
                    if (row.NeedPoint <= (rows.ElementAtOrDefault(at - 1)?.NeedPoint ?? 0))
                        check.Fault("needs no more tickets than the level before it");
                    if (Math.Abs(row.ReferenceSliderValue - SeasonStrip.TrackShare(at + 1, rows.Count)) > 0.0005f)
                        check.Fault("stops the vessel beside its marker");
                    if (row.LevelRewardName != SeasonStrip.PanelName(at + 1))
                        check.Fault("fills the panel of another level, or none");
                    Prize(row.NormalReward);
                    Prize(row.SeasonReward);
                    foreach (var look in (string[])["", "_Open", "-gold", "-gold_Open"])
                        check.Sprite(season.Sprite(row.SeasonBoxIcon + look));
                }
            );
            check.At($"{file.ResourcePath}, season {season.Id}");
            if (
                rows is not [var first, ..]
                || file.SeasonUpLevelConfigList.Find(row => row.SeasonId == season.Id) is not { } offer
            )
            {
                check.Fault("lacks its levels or their offer");
                continue;
            }
            Prize(first.CompleteReward);
            Prize(offer.RewardItemList);
            check.Text(season.NameKey);
            if (Resources.Load<GameObject>($"UI/{season.Folder}/{first.SceneName}")?.TryFind(SeasonStrip.Content) is null)
                check.Fault($"names \"{first.SceneName}\", which is no strip");
            if (
                (first.ShopId, first.TicketUpLevelShopId, offer.ShopId)
                != (season.TicketShopId, season.TicketUpLevelShopId, season.LevelsShopId)
            )
                check.Fault($"must sell the shop rows {season.TicketShopId} to {season.LevelsShopId}");
            var tasks = general.TaskConfigList.FindAll(task => first.SeasonTaskIdList.Contains(task.Id));
            if (tasks.Count != first.SeasonTaskIdList.Count || !tasks.TrueForAll(task => taken.Add(task.Id)))
                check.Fault("names a task that does not exist or is not its own");
            if (tasks.Sum(static task => SeasonMapUtil.TicketsIn(task.RewardItems).Sum()) < rows[^1].NeedPoint)
                check.Fault("cannot be finished by its tasks");
        }

        void Prize(List<string> entries)
        {
            check.Above("rewards", entries.Count);
            check.Entries(entries);
            if (SeasonMapUtil.TicketsIn(entries).Any())
                check.Fault("gives golden tickets, which count only when a task pays them");
        }
    }
}
