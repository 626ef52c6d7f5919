using Engine.UI;
using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>The first left page: all hotels in a few words, and their stars together.</summary>
public sealed class JournalGroupInfoUI : JournalPart
{
    public void Show(List<int> mapList)
    {
        Say(
            "MiddleGroup/Scroll View/HotelIntroduction/Content/Text",
            HotelConfigManager.Instance.HotelGlobalConfig.GroupDescription
        );
        Part<Label>("BottomGroup/Text").Text = $"{mapList.Sum(HotelReputationModel.Instance.GetCurLv)}";
        Part<Button>("BottomGroup/HelpButton").OnClick(static () => EventDispatcher.Queue(EventEnum.OnClickJournalVipHelp));
    }
}
