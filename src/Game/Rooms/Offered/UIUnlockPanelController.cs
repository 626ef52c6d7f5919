/*
 * Presents new designs for a moment and then sends a trail from each slot to its place in the
 * room. A tap, the back key and a timer all lead to PlayMagicFlight, which lets the first of them
 * through and starts the fade and the flight. The window closes itself when a flight ends, or
 * right after the fade if nothing can fly. The callback runs on closing.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Game.Common;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>Shows up to three new designs, and sends a trail from each to its place in the room.</summary>
[WindowPath(UINameConst.UIUnlockPanel)]
public sealed class UIUnlockPanelController : UIWindow
{
    private const int Slots = 3;
    private const float LookSeconds = 2;
    private const float FadeSeconds = 0.5f;

    private List<RoomItem> items = [];
    private Action? callback;

    protected internal override bool IsSpent => true;

    public static void Show(List<RoomItem> unlockList, Action? callback) =>
        UIManager.Instance.OpenWindow(UINameConst.UIUnlockPanel, unlockList, callback!);

    public override bool OnBackKey()
    {
        PlayMagicFlight();
        return true;
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        Node.Listen().OnTap(PlayMagicFlight).Lifts = false;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // A missing list counts as empty, and designs after the third are dropped.
        items = [.. Optional<List<RoomItem>>(objs, 0, or: []).Take(Slots)];
        callback = Optional<Action>(objs, 1);
        for (var i = 0; i < Slots; i++)
        {
            // The loop covers every slot, not every item, so unused ones are hidden: two designs
            // hide the third slot.
            Slot(i).Active = i < items.Count;
            UIDeliveryPanelController.ShowDesign(Slot(i), items.ElementAtOrDefault(i));
        }
        CommonUtils.TweenOpen(GetItem("Root/Bg"));
        // The timer is not stopped by an earlier tap; the check in PlayMagicFlight makes its late
        // call harmless.
        StartRoutine(CommonUtils.DelayWork(LookSeconds, PlayMagicFlight));
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref callback);

    /// <summary>
    /// The tree counts from 1, so index 0 is UnlockItem1.
    /// </summary>
    private GameObject Slot(int index) => GetItem($"Root/Bg/Target/UnlockItem{index + 1}");

    private void PlayMagicFlight()
    {
        if (IsClosing)
            return;
        // Together with the check above, this makes the flight start once. The window itself stays
        // until Fly closes it.
        BeginClosing();
        GetItem<Animator>("Root").Play("UIUnlockPanel_disappear");
        StartRoutine(Fly());
    }

    private IEnumerator Fly()
    {
        // Gives the disappearing animation half a second before the trails start.
        yield return Wait.Seconds(FadeSeconds);
        if (
            items.Count == 0
            || UIDecorationMainController.I is not { } room
            || Resources.Load<GameObject>(PathManager.ParticalSystemsCommon + "/Trail_001") is not { } trail
        )
        {
            // Without designs, a decorating window or the trail prefab there is no landing to wait
            // for, so the window must be closed here.
            CloseWindowWithinUIMgr();
            yield break;
        }
        var data = TransformFly.FlyData.DefaultData;
        foreach (var (index, item) in items.Index())
        {
            // Both places are in world units.
            var from = Slot(index).WorldPosition;
            var to = Camera.Interface.ScreenToCanvas(item.Node.ScreenPos) / GameObject.WorldUnit;
            TransformFly.FlyToTargetPos(from, to, trail, null, room.Node, data, landed =>
            {
                // Runs at each landing call, not only at the one that closes the window.
                room.ShowNewBubble(item.Node.Config.Id);
                // With an objCount of 5, the window closes when landed is 4. Each design has its
                // own flight and makes this test for itself.
                if (landed == data.objCount - 1)
                    CloseWindowWithinUIMgr();
            });
        }
    }
}
