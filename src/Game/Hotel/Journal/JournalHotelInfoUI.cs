/*
 * Fills a hotel's left page with the stars, picture and experience that HotelReputationModel holds
 * for it. Show does all the work and reads the values once, so it must be called again to show a
 * change. The buttons only queue events and leave the answer to their listeners.
 */
using Engine;
using Engine.UI;
using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>A hotel's left page: its picture, its stars, and the way to the next.</summary>
public sealed class JournalHotelInfoUI : JournalPart
{
    private const string Bottom = "BottomGroup/Bottom/";

    public GameObject? GetStarRateRect() => Node.Find("MiddleGroup/StarRated");

    public void Show(int mapId)
    {
        var model = HotelReputationModel.Instance;
        var level = model.GetCurLv(mapId);
        var total = model.GetMapTotalExp(mapId);
        var next = model.GetTotalExpToNextLv(mapId);
        // At the highest level no star is left to earn: the bar is full, its text is fixed and the
        // gift is hidden.
        var isTop = level >= model.GetMaxLevel(mapId);
        new JournalStarObj(Node.Find("MiddleGroup/StarGroup")!).ShowStar(level);
        Say("TopGroup/Name", HotelConfigManager.Instance.MapConfigDic[mapId].MapName);
        // Needs a hotel with a current reputation row; JournalEntries.Hotels lists only such ones.
        ShowPicture("TopGroup/PagePicture", "JournalPage", model.GetMapCurReputationConfig(mapId)!.HotelImageIcon);
        Say("BottomGroup/Top/Text", $"{total}");
        Say(Bottom + "Reward/Count", $"{next}");
        Say(Bottom + "ExpBar/ProgressText", isTop ? "UI_HotelJournal_MaxLevel" : $"{total}/{next}");
        // The cast comes before the division, which would otherwise drop the fraction: 30 of 120
        // gives 0.25. The lower bound of 1 prevents a division by zero.
        Part<Slider>(Bottom + "ExpBar").Value = isTop ? 1 : (float)total / Math.Max(1, next);
        Part<Button>("BottomGroup/Top/HelpButton").OnClick(static () => EventDispatcher.Queue(EventEnum.OnClickJournalHotelHelp));
        var gift = Part<Button>(Bottom + "Reward");
        gift.OnClick(() => EventDispatcher.Queue(EventEnum.OnClickReputationReward, mapId));
        gift.Node.Active = !isTop;
    }
}
