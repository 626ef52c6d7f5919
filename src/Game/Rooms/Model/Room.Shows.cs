using System.Collections;
using Engine;
using Engine.Animation;
using Game.Frame;
using Sdk.Assets;
using Sdk.Storage;

namespace Game.Rooms.Model;

/// <summary>The sweep, and the show of the finished room.</summary>
public sealed partial class Room
{
    // The first room has one sound for all its pieces, timed to this show.
    private const string WholeSound = "sfx_room_decor_Complete02_drop_8001";

    // The blank is part of the file's name.
    private const string Flash = "RoomRes/Prefabs/effect_qz7/ep_Common_ ConstructionCompleted{0}";

    // Seconds between two pieces, after the last one, and of the closing light.
    private const float Beat = 0.4f;
    private const float Rest = 1.4f;
    private const float Light = 2;

    public void ShowDirtyStuff(bool show) => Graphic?.ShowDirtyStuffRoot(show);

    /// <summary>
    /// Sweeps the room. When the player has seen its plan, it is saved as clean, together with what the callback changes.
    /// </summary>
    public void ExecuteClean(Action? callback)
    {
        if (Graphic is null)
            Finish();
        else
            Graphic.ExecuteCleanEffect(Finish);

        void Finish() =>
            StorageManager.Instance.InOneWrite(() =>
            {
                callback?.Invoke();
                Data.AlreadyClean = true;
            });
    }

    /// <summary>Brings the dirt back to sweep it once more.</summary>
    public void ManualExecuteClean(Action? callback)
    {
        Graphic?.InitDirtyStuff(true);
        ExecuteClean(callback);
    }

    /// <summary>Shows the room as the player found it; the show then brings her designs back.</summary>
    public void ToOriginDisplayState()
    {
        foreach (var node in AllNodesDic.Values)
            node.ClearToOriginGraphic();
    }

    public void ExecuteRoomCompleteShow(Action? callback)
    {
        Data.IsShowComplete = true;
        ManualExecuteRoomCompleteShow(callback);
    }

    /// <summary>Runs the same show without changing the save.</summary>
    public void ManualExecuteRoomCompleteShow(Action? callback) => Graphic?.Run(StartCompleteTimeLine(callback));

    private IEnumerator StartCompleteTimeLine(Action? callback)
    {
        yield return null;
        var isOrdered = AllNodesDic.Values.Any(static node => node.Config.CompleteOrder != 0);
        var useWholeSound = Id == 1;
        if (useWholeSound)
            EventDispatcher.Queue(EventEnum.OnRoomCompleteWholeSound, WholeSound);
        var inTurn = AllNodesDic.Values.OrderBy(node =>
            isOrdered ? node.Config.CompleteOrder : Data.GetNodeStorage(node.Id).PurchasedOrder
        );
        foreach (var node in inTurn.ToList())
        {
            node.BackToNormalGraphic();
            if (node.CurrentItem is not { IsOld: false } item || !node.transform.Active)
                continue;
            item.Graphic.OnCompleteShow();
            if (!useWholeSound)
                EventDispatcher.Queue(EventEnum.OnRoomCompleteItemDrop, item.IsDissolution, Id);
            yield return Wait.Seconds(Beat);
        }
        yield return Wait.Seconds(Rest);
        if (Resources.Load<GameObject>(PathManager.Fill(Flash, ResId)) is { } tree)
        {
            var flash = GameObject.Instantiate(tree, transform);
            Tweens.Delay(Light, flash.Destroy, flash);
            EventDispatcher.Queue(EventEnum.OnRoomCompleteFlashLight);
            yield return Wait.Seconds(Light);
        }
        callback?.Invoke();
    }
}
