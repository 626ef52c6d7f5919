using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;

namespace Game.Hotel;

// The two framings: from outside, where the map can be dragged, and from within, for a level.
public sealed partial class HotelMapBaseController
{
    public const float VisibilityChangDuration = 1;
    public const float elasticOffset = 40;

    private Tween? framing;

    // Called when the framing has changed, also for those whose change was replaced by a later one.
    private Action? framed;
    private Vector2 dragged;

    // 0 outside, 1 within.
    private float shareInside;

    /// <summary>False while the framing changes.</summary>
    public bool LimitRange => framing is null;

    private float InScale => HotelMapModel.Instance.GetMapInViewScale(Layout.Id);

    private float OutScale =>
        Math.Max(HotelMapModel.Instance.GetMapOutViewScale(Layout.Id), Math.Min(Screen.Canvas.X / Layout.Size.X, InScale));

    public void SetToOutView()
    {
        framing?.Kill();
        framing = null;
        framed = null;
        dragged = Vector2.Zero;
        Frame(0);
    }

    /// <summary>Staff put everything down and are out of sight until the view leads in again. A running level goes on.</summary>
    public void OutHotelView()
    {
        Pointer.MultiTouch = false;
        Floor.Waiter.ReSetGameInfo(resetLocalPosition: true);
        Floor.Receptionist.ReSetGameInfo(resetLocalPosition: true);
        View.DestroyEmployees();
        SetToOutView();
    }

    /// <summary>The staff appear where they were last, but in some levels the waiter begins at his post.</summary>
    public void InHotelView(Action? onViewEnd)
    {
        // Two fingers are two taps.
        Pointer.MultiTouch = true;
        if (Floor.Settings.ResetWaiterLevel.Contains(ClientMgr.Instance.CurLevelId))
            Floor.Waiter.SetPoint(Layout.GetKeyPoint(eScenePointType.SpawnWaiter));
        View.ReSetEmployees();
        Move(1, 0.2f, onViewEnd);
    }

    public void InViewTween(Action? action) => Move(1, 0, action);

    private void Move(float to, float delay, Action? action)
    {
        framing?.Kill();
        framed += action;
        framing = Tweens
            .Number(shareInside, to, VisibilityChangDuration, Frame, Node)
            .SetDelay(delay)
            .SetEase(Ease.InOutSine)
            .OnComplete(() =>
            {
                framing = null;
                Once.Run(ref framed);
            });
    }

    private void Frame(float share)
    {
        var maps = HotelMapModel.Instance;
        shareInside = share;
        map.Scale = new Vector2(float.Lerp(OutScale, InScale, share));
        map.Position = Vector2.Lerp(maps.GetMapOutViewOffset(Layout.Id) + dragged, maps.GetMapInViewOffset(Layout.Id), share);
        haze.Alpha = 1 - share;
        haze.Node.Active = share < 1;
        // How far the screen reaches beyond the picture: there the shade is needed.
        var beyond = Screen.Canvas + 2 * Vector2.Abs(map.Position) - Layout.Size * map.Scale;
        mask.Alpha = share;
        mask.Node.Active = share > 0 && Math.Max(beyond.X, beyond.Y) > 0;
    }

    private void Scroll(PointerEvent drag)
    {
        if (!LimitRange || shareInside > 0)
            return;
        var limit = Vector2.Max(Vector2.Zero, new Vector2(elasticOffset) + (Layout.Size * OutScale - Screen.Canvas) / 2);
        var rest = HotelMapModel.Instance.GetMapOutViewOffset(Layout.Id);
        dragged = Vector2.Clamp(rest + dragged + drag.Delta, -limit, limit) - rest;
        Frame(0);
    }

    // Strips that get darker outwards, so that the picture has no edge. Most windows show none of them.
    private void AddShade()
    {
        const int Strips = 16;
        const float Strip = 10;
        const float Beyond = 1500;
        const float Darkest = 0.45f;
        for (var i = 0; i < Strips; i++)
        {
            var inner = Layout.Size + new Vector2(2 * i * Strip);
            var width = i < Strips - 1 ? Strip : Beyond;
            var middle = (inner + new Vector2(width)) / 2;
            foreach (var side in (int[])[-1, 1])
            {
                Add(new(side * middle.X, 0), new(width, inner.Y));
                Add(new(0, side * middle.Y), new(inner.X + 2 * width, width));
            }

            void Add(Vector2 place, Vector2 size) =>
                new GameObject("Shade", mask.Node) { Size = size, Position = place }
                    .Add<Image>()
                    .Color = Color.Parse("#091C34").WithAlpha(Darkest * (i + 1) / Strips);
        }
    }

    // Around the picture lie its mirror images, for windows that are wider or higher than it.
    private GameObject AddScenery(MapScenery scenery)
    {
        var root = MapArt.Add(scenery.File, GetItem("Map/Hotel/Scenery"));
        MapArt.SetLayer(root, scenery.Layer);
        var width = Layout.Size.X;
        var height = Layout.Size.Y;
        var picture = Add(Vector2.Zero, Vector2.One);
        // What does not cover the whole map has nothing to continue beyond it.
        if (picture.Node.Size != Layout.Size)
            return root;
        // Each hangs by its upper left corner and is mirrored about it. They overlap by a unit, so that no seam shows.
        Add(new(1, 0), new(-1, 1));
        Add(new(2 * width - 1, 0), new(-1, 1));
        Add(new(0, 1), new(1, -1));
        Add(new(0, 2 * height - 1), new(1, -1));
        return root;

        // A picture with an empty middle is drawn as a band above it and one below.
        Image Add(Vector2 place, Vector2 turn)
        {
            if (scenery.Clear is not { } clear)
                return Band(FillFrom.Top, height);
            if (clear.X > 0)
                Band(FillFrom.Top, clear.X);
            return Band(FillFrom.Bottom, height - clear.Y);

            Image Band(FillFrom side, float reach)
            {
                var image = MapArt.Picture("Picture", root, $"hotel/map-{Layout.Id}/{scenery.File}", place);
                image.Node.Scale = turn;
                image.Mode = ImageMode.Filled;
                image.From = side;
                image.Fill = reach / height;
                return image;
            }
        }
    }
}
