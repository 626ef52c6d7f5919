using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Homecoming;

// How the bar leaves the screen and comes back.
public abstract partial class HomeBar
{
    protected const string Return = "Root/BtnDisplayReturn";

    private const string Foot = "Root/Bottom";
    private const float InSeconds = 0.5f;
    private const float OutSeconds = 0.5f;
    private const float ReturnRise = 132;

    // Each part of the bar, and the way by which it leaves the screen.
    private static readonly (string Path, Vector2 Away)[] Parts =
    [
        ("Root/IntegrationButton", new(0, 228)),
        ("Root/BtnDisplayAll", new(0, 130)),
        (RoomButton, new(0, 130)),
        ("Root/SafeArea/LeftUI", new(-250, 0)),
        ("Root/SafeArea/RightUI", new(250, 0)),
        (Foot, new(0, -228)),
        ("Root/Bellhop", new(0, -290)),
    ];

    public enum AnimateType
    {
        show = 0,
        hide = 1,
        previewRoom = 2,
    }

    public void PlayMainUIAnimation(AnimateType type, bool atOnce = false)
    {
        IsOut = type != AnimateType.show;
        waitsForPanel = false;
        beginsAway = false;
        foreach (var (path, away) in Parts)
            Slide(GetItem(path), IsOut ? away : Vector2.Zero, isComing: !IsOut, atOnce);
        var isPreview = type == AnimateType.previewRoom;
        Slide(GetItem(Return), new Vector2(0, isPreview ? ReturnRise : 0), isComing: isPreview, atOnce);
        if (!isPreview)
            EventDispatcher.Queue(IsOut ? EventEnum.OnMainUIHide : EventEnum.OnMainUIShow);
    }

    /// <summary>True where one of its buttons will stand that is still on its way back.</summary>
    public bool ComesTo(Vector2 canvasPlace) =>
        !IsOut
        && Parts.Any(part =>
        {
            var node = GetItem(part.Path);
            var way = node.Anchored - PlaceOf(node);
            return way != Vector2.Zero
                && node.GetBelow<Button>().Exists(each => each.Node.ActiveInTree && each.Node.Contains(canvasPlace + way));
        });

    /// <summary>
    /// Brings one part while the others are away, because something lands there. It takes no taps, and leaves when the bar is hidden
    /// again.
    /// </summary>
    protected void BringAlone(GameObject part)
    {
        Slide(part, Vector2.Zero, isComing: true);
        part.GetOrAdd<Group>().Interactable = !IsOut;
    }

    /// <summary>A part takes no taps while it leaves, and is switched off once it has gone.</summary>
    protected static void Slide(GameObject part, Vector2 shift, bool isComing, bool atOnce = false)
    {
        var to = PlaceOf(part) + shift;
        part.KillTweens();
        part.GetOrAdd<Group>().Interactable = isComing;
        if (isComing)
            part.Active = true;
        if (atOnce)
        {
            part.Anchored = to;
            part.Active = isComing;
        }
        else if (isComing)
            part.AnchoredTo(to, InSeconds).SetEase(Ease.OutBack);
        else
            part.AnchoredTo(to, OutSeconds).SetEase(Ease.InQuad).OnComplete(() => part.Active = false);
    }

    private static Vector2 PlaceOf(GameObject part) =>
        UIPosModel.Get(part, UIPosModel.PosType.AnchorPos, UIPosModel.Domain.Origin);

    private void InitOriginUIPos()
    {
        UIPosModel.Record(
            UIPosModel.PosType.AnchorPos,
            UIPosModel.Domain.Origin,
            [GetItem(Return), .. Parts.Select(part => GetItem(part.Path))]
        );
        foreach (var (path, away) in Parts)
            Slide(GetItem(path), away, isComing: false, atOnce: true);
    }
}
