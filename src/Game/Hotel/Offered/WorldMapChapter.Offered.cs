using Engine.UI;
using Game.Config.Hotel;

namespace Game.Hotel;

public sealed partial class WorldMapChapter
{
    public int chapterId => tableChapter.WorldId;

    /// <summary>The world's hotels, in the order of their table.</summary>
    public List<HotelWorldMapConfig> mapConfigList => HotelConfigManager.Instance.WorldMapsCofnigDic[chapterId];

    public ScrollView scr_ScrollView => Node.Find<ScrollView>("Root/Scroll View")!;

    public Image img_Content => content.Get<Image>()!;

    /// <summary>The first locked hotel, from 0; also 0 when all are open.</summary>
    public int unlockIndex => Math.Max(ItemRoots.FindIndex(static cell => !cell.MapModel.IsUnlocked), 0);

    /// <summary>Shows how the hotel opens for which the map was opened.</summary>
    public void ShowMapUnlock()
    {
        if (wanted is null || unlocking is not null)
            return;
        unlocking = wanted;
        BeforeUnlocking(wanted);
        window.ShowBar(false);
        TryShowRoomSelect();
        show = StartRoutine(ShowMapUnlock(wanted));
    }

    /// <summary>What follows a landing: the show of a new hotel, or else the buttons and the rooms.</summary>
    public void OnNewWorldArrive()
    {
        if (wanted is not null && TakeMark(wanted))
        {
            ShowMapUnlock();
            return;
        }
        window.ShowBar(true);
        RoomSelectController.Instance?.PlayInAnima();
    }
}
