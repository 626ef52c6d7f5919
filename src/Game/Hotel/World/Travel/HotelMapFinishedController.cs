using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Game.Wallet;

namespace Game.Hotel;

/// <summary>The ticket from a finished hotel to the next. Its argument: the finished map's id. Opening it pays.</summary>
[WindowPath(UINameConst.MapFinishUI)]
public sealed partial class HotelMapFinishedController : UIWindow
{
    // Until the reward has landed.
    private const float FlightSeconds = 1.2f;

    private HotelWorldMapConfig? map;
    private HotelWorldMapConfig? next;
    private readonly double openedAt = Time.RealNow;
    private bool isAnswered;

    public void OnClickGet()
    {
        if (!Answer())
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        // From the middle of the screen. The reward is granted already.
        Gifts.Fly(map!.MapReward, map.MapRewardNum, from: default);
        // When a flight follows, the window stays until the curtain has closed, so that nothing behind it can be tapped.
        Tweens.Delay(FlightSeconds, GoOn, Node);
    }

    public override bool OnBackKey()
    {
        // A double click may have been meant for the window before.
        if (Time.RealNow - openedAt > UIManager.DoublePress)
            OnClickGet();
        return true;
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick("Root/OkButton", OnClickGet, "").Careful = true;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (map is not null)
            return;
        var tables = HotelConfigManager.Instance;
        CurrencyUtils.Append(TopCurrencyType.Diamond);
        if (objs.Length > 0)
            AudioManager.Instance.PlaySound("sfx_ui_Common_Ticket");
        // Scripts may also write the id as a text.
        if (Read(objs, out object asked) && int.TryParse($"{asked}", out var mapId))
            map = tables.MapConfigDic.GetValueOrDefault(mapId);
        // Opens the next hotel and pays the reward, before anything is shown.
        var isPaid = map is not null && WorldTrips.Finish(map);
        if (map is null || !isPaid)
        {
            CloseWindowWithinUIMgr();
            return;
        }
        next = tables.GetNextHotelMapConfig(map.MapId);
        GetItem<Label>("Root/TitleGroup/TitleText1").Key = map.NextDestination;
        GetItem<Label>("Root/TitleGroup/TitleText3").Key = map.NextSeat;
        GetItem<Label>("Root/CongratText").Key = map.FinishDesc;
        GetItem<Label>("Root/Photo/Name").Key = map.MapName;
        GetItem<Label>("Root/OkButton/Label").Key = next is null ? "UI_button_collect" : "UI_ticket_fly";
        GetItem<Label>("Root/RewardText").Text = $"{map.MapRewardNum}";
        GetItem<Image>("Root/RewardIcon").Sprite = HotelItemModel.Instance.GetItemSprite(map.MapReward);
        GetItem<Image>("Root/Photo/Picture").Sprite = HotelUtils.GetSprite(
            "JournalPage",
            HotelReputationModel.Instance.GetMapCurReputationConfig(map.MapId)?.HotelImageIcon
        );
        if (next is not null)
            StartRoutine(LoadMapResources(next));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        map = null;
        isAnswered = false;
        // On the way to the next hotel the curtain has paused it, or the ship's horn.
        AudioManager.Instance.ResumeAllMusic();
        CurrencyUtils.Pop();
    }

    private void GoOn()
    {
        if (next is not null)
            WorldTrips.Go(next.MapId, isNew: true);
        else if (SceneFsm.mInstance.GetCurrSceneType() == SceneType.HotelGame)
            Close(static () => HotelWindows.Leave());
        else
            Close();
    }

    // True for the first answer only.
    private bool Answer()
    {
        if (isAnswered || map is null)
            return false;
        isAnswered = true;
        return true;
    }

    // Loads the next map while the player is reading.
    private static IEnumerator LoadMapResources(HotelWorldMapConfig row)
    {
        yield return Wait.EndOfFrame;
        UIRoot.LoadPrefab(row.MapFilePath);
        if (!LevelResVisiter.Instance.IsWorldResReady(row.WorldId))
            yield break;
        var world = Resources.Load<GameObject>(WorldMapController.PathOf(row.WorldId));
        foreach (var picture in world?.GetBelow<Image>() ?? [])
            picture.Sprite?.Preload();
    }
}
