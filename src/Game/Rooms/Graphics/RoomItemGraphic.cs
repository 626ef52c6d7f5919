using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Config.RoomViews;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Assets;

namespace Game.Rooms.Graphics;

/// <summary>
/// The picture of a design. Its tree is read when it is first needed; its parts are named "01", "02", each with a picture of its
/// own name.
/// </summary>
public sealed partial class RoomItemGraphic(RoomItem item)
{
    /// <summary>Seconds from a choice until the piece has settled and stopped sparkling.</summary>
    public const float ChangeAniDuration = 1.8f;

    private const float DeselectSeconds = 0.2f;
    private const float TrailSeconds = 0.6f;
    private const string Appear = "appear";
    private const string Leave = "disappear";

    // The clip that a piece plays while nothing else happens to it. Most pieces have none.
    private const string Idle = "idle";

    private RoomPiece? piece;
    private Animator? animator;
    private Vector2 home;

    public GameObject? transform => piece?.Node;

    public bool IsReady => piece is not null;

    private string Path => $"{PathManager.Fill(PathManager.ROOM_PREFAB_PATH, item.room.ResId)}/{item.GraphicId}";

    /// <summary>
    /// The pixel of the screen at which a point of the room is seen once the camera is at rest. All rooms have the same camera, so
    /// the argument changes nothing.
    /// </summary>
    public static Vector2 ConvertOffsetToScreenPos(Camera camera, Vector2 offset) =>
        Screen.Size / 2 + (offset - Room.CenterPosition) * Room.GoalZoom * Screen.PixelsPerUnit;

    /// <summary>Shows the design, moved by this much from its place in the tree.</summary>
    public void SetItemSprite(Vector2 shift)
    {
        if (piece is null)
            Load();
        if (piece is null)
            return;
        piece.Node.Position = home + shift;
        // The design was shown again while it was leaving.
        if (animator!.Current == Leave)
            Play(Room.ANI_NORMAL);
        piece.Node.Active = true;
        if (item.ItemStatus == RoomItem.Status.Pending)
            Play(Room.ANI_TRANSPORT);
        else if (!animator.IsPlaying)
            animator.Trigger(Idle);
    }

    /// <summary>Decodes the pictures on another thread, so that trying the design does not hold up a frame.</summary>
    public void Preload()
    {
        if (piece is null)
            Load();
        piece?.Pictures.ForEach(static picture => picture.Preload());
    }

    public List<Sprite> GetSprites() => [.. piece?.Pictures.Select(static picture => picture.Sprite).OfType<Sprite>() ?? []];

    /// <summary>Lays the pictures of the last design over this one, where they fade or are wiped away.</summary>
    public void SetLastRender(List<Sprite> lastSpriteList) => piece?.CoverWith(lastSpriteList);

    /// <summary>The same for what moved on the last design.</summary>
    public void SetLastParts(RoomItemGraphic last) => piece?.CoverWithParts(last.piece?.Parts ?? []);

    public void OnSelected() => Play(Room.ANI_CHOICE);

    public void OnFirstShowUp() => Play(Room.ANI_FirstShowUp);

    public void OnChangeDifferentItem(Action? callback, bool firstConfirm)
    {
        Play(firstConfirm || item.IsDissolution ? Room.ANI_FIRST_CONFIRM : Room.ANI_CONFIRM);
        After(piece is null ? 0 : ChangeAniDuration, callback);
    }

    public void OnCompleteShow()
    {
        if (animator is not null)
            MethodInjector.I.ExItemCompleteAni(() => Play(Room.ANI_CompleteShow), animator);
    }

    public void OnDeSelect(Action? callback)
    {
        Play(Room.ANI_NORMAL);
        After(DeselectSeconds, callback);
    }

    public bool TouchTest(Vector2 screenPos)
    {
        if (piece is not { Node.ActiveInTree: true })
            return false;
        var place = item.room.Camera.ScreenToCanvas(screenPos);
        return piece
            .Node.GetBelow<Image>()
            .Exists(image => image.Node is { ActiveInTree: true, Tag: not RoomPiece.Passing } && image.Covers(place));
    }

    public void Clear()
    {
        animator?.Stop();
        piece?.Rest();
        Toggle(false);
    }

    /// <summary>Frees its pictures and its tree.</summary>
    public void Dispose()
    {
        if (piece is null)
            return;
        GetSprites().ForEach(static sprite => sprite.Release());
        Resources.Release(Path);
    }

    /// <summary>Flies the experience of the design to its counter; calls back at once when there is none.</summary>
    public void PlayFlyExpAnimation(Action? callback)
    {
        var goal = RoomSteps.ExpGoal(RoomManager.Instance.ReputationTrans?.Invoke());
        if (goal is null || piece is null)
        {
            callback?.Invoke();
            return;
        }
        var from = Camera.Interface.ScreenToCanvas(item.room.Camera.CanvasToScreen(item.Offset));
        EffectManager.Instance.FlyRoomItemExp(from, goal, TrailSeconds, callback);
    }

    /// <summary>Switches the parts that the place's row names as its lights.</summary>
    public void SwitchLight(bool lightOn)
    {
        foreach (var name in item.Node.Config.HideOnSelect.Split('#', StringSplitOptions.RemoveEmptyEntries))
            if (transform?.TryFind(name) is { } light)
                light.Active = lightOn;
    }

    public void Toggle(bool active) => transform?.Active = active;

    public void Disappear() => Play(Leave, Clear);

    public void PLayAppear(Action? callback) => Play(Appear, callback);

    public void ToggleSubPart(string p, bool active)
    {
        if (transform?.TryFind(p) is not { } part || part.Active == active)
            return;
        part.Active = active;
        if (active)
            part.GetBelow<Animator>().FirstOrDefault()?.Trigger(Appear);
    }

    /// <summary>Shows a part and hides the others of its group.</summary>
    public void OnlyShowPart(string rpath)
    {
        if (transform?.TryFind(rpath) is not { } part)
            return;
        var group = rpath.Contains('/') ? transform.TryFind(rpath[..rpath.IndexOf('/')])! : transform;
        foreach (var other in group.Children)
            other.Active = other == part || part.IsBelow(other);
    }

    private void Load()
    {
        if (Resources.Load<GameObject>(Path) is not { } tree)
            return;
        tree.Active = false;
        var node = GameObject.Instantiate(tree, item.Node.transform);
        node.Name = item.GraphicId;
        node.Layer = nameof(RoomResLayer.Item);
        home = node.Position;
        // The old piece leaves behind the new one.
        if (item.IsOld)
            node.SetFirst();
        piece = node.Add<RoomPiece>();
        if (node.TryFind("01") is { } part)
            foreach (var effect in item.Effects)
                AddEffect(effect, part);
        var hasOwn = node.Get<Animator>() is not null && item.Controller.Length == 0;
        animator = node.GetOrAdd<Animator>();
        var motions =
            item.Controller.Length > 0 ? $"{PathManager.ROOM_ANIM_PATH}/{item.Controller}" : PathManager.CommonBuildingAnimator;
        if (!hasOwn && Resources.Load<GameObject>(motions)?.Get<Animator>() is { } clips)
            animator.UseClipsOf(clips);
    }

    private static void AddEffect(AnimItemEffect effect, GameObject part)
    {
        if (Resources.Load<GameObject>($"{PathManager.ROOM_EFFECT_PATH}/{effect.prefabName}") is not { } template)
            return;
        var copy = GameObject.Instantiate(template, part);
        copy.Name = effect.objectName;
        copy.Position = Vector2.Zero;
        copy.Rotation = 0;
        copy.Scale = Vector2.One;
        foreach (var image in copy.GetBelow<Image>())
            image.Node.Tag = RoomPiece.Passing;
        effect.Cover(copy);
    }

    private void Play(string state, Action? onEnd = null)
    {
        animator?.Stop();
        piece?.Rest();
        if (animator is not null && animator.Has(state))
            animator.Play(state, GoOn);
        else
            GoOn();

        void GoOn()
        {
            onEnd?.Invoke();
            if (animator is { IsPlaying: false, Node.ActiveInTree: true })
                animator.Trigger(Idle);
        }
    }

    private static void After(float seconds, Action? callback)
    {
        if (callback is null)
            return;
        if (seconds > 0)
            Tweens.Delay(seconds, callback);
        else
            callback();
    }
}
