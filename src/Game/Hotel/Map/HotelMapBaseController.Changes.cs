using Engine;
using Engine.Animation;
using Game.Common;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Storage;

namespace Game.Hotel;

// Before a level the map shows what has changed since the last one: a new background, and better facilities.
public sealed partial class HotelMapBaseController
{
    private const float BackgroundSeconds = 1.2f;
    private const float UpgradeSeconds = 2.5f;
    private const float TrailSeconds = 1;

    // From the middle of the delivery box up to its mouth.
    private const float BoxMouth = 65;

    // Since the last level.
    private readonly HashSet<int> upgradedTools = [];

    private GameObject? oldBg;
    private GameObject? newBg;

    /// <summary>The facilities that still look as they did before their upgrade, or locked.</summary>
    public List<FacilityView> WaitingViews => View.Facilities.FindAll(static view => view.IsOutOfDate);

    private StorageMapDeco? Decoration =>
        StorageManager.Instance.GetStorage<StorageHotel>().MapDecoData.GetValueOrDefault(Layout.Id);

    /// <summary>Shows the old background until its change has been played.</summary>
    public void TryChangeBg()
    {
        if (!oldBg || !newBg)
            return;
        // Only one of the two large pictures is drawn.
        newBg.Active = Decoration is { UnlockBg: true, IsPlayChangeAnima: true };
        oldBg.Active = !newBg.Active;
    }

    public void TryShowChangeBgAnima(Action? onAnimaEnd)
    {
        if (!oldBg || Decoration is not { UnlockBg: true, IsPlayChangeAnima: false } decoration)
        {
            onAnimaEnd?.Invoke();
            return;
        }
        decoration.IsPlayChangeAnima = true;
        newBg?.Active = true;
        AudioManager.Instance.PlaySound("sfx_room_decor_selectedwall");
        oldBg.FadeTo(0, BackgroundSeconds).OnComplete(TryChangeBg);
        After(BackgroundSeconds, onAnimaEnd);
    }

    public void TryShowComponentUnlockAndUpgradeAnima(Action? onAnimaEnd)
    {
        ClientMgr.Instance.AnyUpgradeToDisplay = false;
        var waiting = WaitingViews;
        if (waiting.Exists(IsUpgraded))
        {
            AudioManager.Instance.PlaySound("sfx_ui_Upgrade_Change");
            UIManager.Instance.OpenWindow(UINameConst.LevelDeliveryUI, UIWindowType.PopupTip, (GameObject box) =>
                Deliver(box, onAnimaEnd)
            );
            return;
        }
        upgradedTools.Clear();
        waiting.ForEach(static view => view.ShowUpgradeAnim());
        if (waiting.Count > 0)
            After(UpgradeSeconds, onAnimaEnd);
        else
            onAnimaEnd?.Invoke();
    }

    protected override void AddEventListener() => AddEvent<int>(EventEnum.HOTELCOMPONENT_UPGRADE, OnUpgrade);

    private void OnUpgrade(int tool)
    {
        upgradedTools.Add(tool);
        // A level keeps its facilities as they were when it began.
        if (!Floor.LevelCollection.IsInPlay)
            Floor.HotelComponents.ForEach(static facility => facility.CatchUp());
    }

    // A facility may have been opened and upgraded since the last level.
    private bool IsUpgraded(FacilityView view) => !view.LooksLocked || upgradedTools.Contains(view.Facility!.Image);

    // A light flies from the box to each facility that was upgraded; new ones just appear.
    private void Deliver(GameObject box, Action? onEnd)
    {
        // The player has left the hotel, so its level does not begin.
        if (!this || !mIsOpen)
            return;
        foreach (var view in WaitingViews)
        {
            if (!IsUpgraded(view))
            {
                view.ShowUpgradeAnim();
                continue;
            }
            var place = ToCanvas(MapArt.MiddleOf(view.Place.Tap));
            EffectManager.Instance.Fly(
                new Flight("effects/sparkle", box.CanvasPosition + new Vector2(0, BoxMouth), place)
                {
                    Tree = HotelDeliveryController.Trail,
                    Seconds = TrailSeconds,
                    EndScale = 1,
                    Stay = 0.5f,
                    StartSound = "",
                    // Where it lands, the facility changes.
                    IsGreeted = false,
                }
            );
            After(TrailSeconds, () =>
            {
                EffectManager.PlayEffect("vfx_level", place);
                view.ShowUpgradeAnim();
            });
        }
        upgradedTools.Clear();
        After(UpgradeSeconds, onEnd);
    }

    private void ShowChanges(Action goOn) => TryShowChangeBgAnima(() => TryShowComponentUnlockAndUpgradeAnima(goOn));

    // A routine, because it ends when the map is hidden, and so does a level that was left.
    private void After(float seconds, Action? action)
    {
        if (action is not null)
            StartRoutine(CommonUtils.DelayWork(seconds, action));
    }

    // The plain house covers the finer one until the player buys a certain piece of furniture.
    private void AddOldBackground()
    {
        if (Config.ChangeBgPath.Length == 0 || Layout.Scenery is not [var finer, ..])
            return;
        newBg = GetItem($"Map/Hotel/Scenery/{finer.File}");
        oldBg = AddScenery(finer with { File = Config.ChangeBgPath });
        // The player may have bought that piece before the finer house existed.
        if (Decoration is null && RoomManager.Instance.IsNodeOwned(Config.UnlockBgNode))
            HotelMapModel.Instance.OnUnlockNode(Config.UnlockBgNode);
        TryChangeBg();
    }
}
