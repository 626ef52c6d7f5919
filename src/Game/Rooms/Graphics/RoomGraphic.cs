using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Assets;

namespace Game.Rooms.Graphics;

/// <summary>
/// The parts of a room besides its furniture: the shell, the dirt or the light over it, and the plan that is shown after the
/// sweep.
/// </summary>
public sealed class RoomGraphic
{
    private const float PlanSeconds = 2;
    private const float PlanLeavesIn = 0.8f;
    private const float LightComesIn = 2;

    private readonly Room room;
    private readonly RoomStage stage;
    private readonly GameObject? background;
    private GameObject? dirt;
    private GameObject? plan;

    public RoomGraphic(Room room)
    {
        this.room = room;
        transform = new GameObject($"Room_{room.Id}") { Size = Room.DesignSize };
        transform.Add<Canvas>().Camera = CanvasCamera.Room;
        stage = transform.Add<RoomStage>();
        stage.Room = room;
        if (Resources.Load<GameObject>(BackgroundOf(room.ResId)) is not { } tree)
            return;
        // The picture of the light would be decoded if it were switched on, while the room may still be dirty.
        tree.TryFind("Light")?.Active = false;
        background = GameObject.Instantiate(tree, transform);
        background.Layer = nameof(RoomResLayer.Room);
        InitDirtyStuff(!room.Data.AlreadyClean);
    }

    public GameObject transform { get; }

    public bool IsReady => background is not null;

    /// <summary>Where the tree of a room's shell lies.</summary>
    public static string BackgroundOf(int resId) => PathManager.Fill(PathManager.ROOM_PREFAB_PATH + "/room2d_Room{0}", resId);

    /// <summary>The plan of the finished room.</summary>
    public static Sprite? GetRoomBluePrintSprite(int resId) =>
        Resources.Load<Sprite>(PathManager.Fill(PathManager.ROOM_BLUEPRINT_PATH + "/Room{0}_Complete", resId));

    /// <summary>Runs an animation, which ends with the room.</summary>
    public void Run(IEnumerator show) => stage.StartRoutine(show);

    /// <summary>Lays the dirt over a room that has some, or takes it away for good.</summary>
    public void InitDirtyStuff(bool show)
    {
        Remove(dirt);
        dirt = null;
        if (show && room.Data.RoomConfig.NeedClean)
        {
            // A tree made for the card game goes before the common one.
            var path = BackgroundOf(room.ResId) + "_clean";
            if (Resources.Has<GameObject>(path + "_qz7"))
                path += "_qz7";
            if (Resources.Load<GameObject>(path) is { } tree)
                dirt = GameObject.Instantiate(tree, transform);
        }
        ShowDirtyStuffRoot(show);
    }

    public void ShowDirtyStuffRoot(bool show)
    {
        // The clip of the broom would never end if the dirt were switched off.
        if (dirt?.Get<Animator>() is { IsPlaying: true })
            return;
        dirt?.Active = show;
        background?.TryFind("Light")?.Active = dirt is not { Active: true };
    }

    /// <summary>The broom sweeps the room, the light comes in, and the plan of the room is shown.</summary>
    public void ExecuteCleanEffect(Action? callback)
    {
        if (dirt?.Get<Animator>() is not { } broom)
        {
            InitDirtyStuff(false);
            callback?.Invoke();
            return;
        }
        dirt.Active = true;
        dirt.GetOrAdd<RoomCleanController>()
            .AddOnEnd(() =>
            {
                InitDirtyStuff(false);
                ShowRoomBluePrint(null, callback);
            });
        broom.Play("clean");
        if (background?.TryFind("Light") is not { } light)
            return;
        light.Active = true;
        light.GetOrAdd<Group>().Alpha = 0;
        light.FadeTo(1, LightComesIn).SetEase(Ease.InQuad);
    }

    /// <summary>
    /// Shows the plan until the player taps. A caller that stops its animator in <paramref name="onAppear"/> must start it again
    /// to close the plan.
    /// </summary>
    public void ShowRoomBluePrint(Action<Animator>? onAppear, Action? onEnd)
    {
        EventDispatcher.Queue(EventEnum.OnBluePrintShow);
        if (UIRoot.LoadPrefab("Osk3UI/BluePrint/blueprint") is { } tree)
            Run(ShowBluePrint(tree, onAppear, onEnd));
        else
            onEnd?.Invoke();
    }

    public void Dispose()
    {
        Remove(plan);
        Remove(dirt);
        Remove(background);
        transform.Destroy();
        ResourcesManager.Instance.UnloadSpriteAtlasImmediate($"Icon{room.ResId}");
    }

    private IEnumerator ShowBluePrint(GameObject tree, Action<Animator>? onAppear, Action? onEnd)
    {
        var card = GameObject.Instantiate(tree, UIRoot.Instance.mRoot);
        plan = card;
        card.Find<Image>("Root/Plan")!.Sprite = GetRoomBluePrintSprite(room.ResId);
        card.Find<Label>("Root/Ribbon/Label")!.Key = room.Data.RoomName;
        var motion = card.Get<Animator>()!;
        AudioManager.Instance.PlaySound("sfx_room_decor_Bluepic");
        yield return Wait.Seconds(PlanSeconds);
        onAppear.Run(motion);
        // If the caller has stopped the animator, it also closes the plan; otherwise the player does.
        if (motion.Speed == 0)
            yield return Wait.Until(() => motion.Speed != 0);
        else
            yield return WaitForPlayer(card);
        motion.Play("blueprint_disappear");
        yield return Wait.Seconds(PlanLeavesIn);
        Remove(card);
        onEnd.Run(this);
        EventDispatcher.Queue(EventEnum.OnBluePrintShowOver);
    }

    // Until she taps the plan or presses the back key.
    private static IEnumerator WaitForPlayer(GameObject card)
    {
        var hasAnswered = false;
        card.Find("BG")!.Listen().OnTap(() => hasAnswered = true);
        Func<bool> onBack = () =>
        {
            // She may have left the room meanwhile.
            if (!card)
                return false;
            hasAnswered = true;
            return true;
        };
        BackEventManager.Subscribe(onBack, BackEventManager.OverWindows, "plan");
        yield return Wait.Until(() => hasAnswered);
        BackEventManager.UnSubscribe(onBack, BackEventManager.OverWindows);
    }

    // Pictures as large as the room are released, not kept in memory.
    private static void Remove(GameObject? tree)
    {
        if (!tree)
            return;
        foreach (var image in tree.GetBelow<Image>())
            if (image.Sprite is { Size.X: > Room.DESIGN_WIDTH / 3 } large)
                large.Release();
        tree.Destroy();
    }
}
