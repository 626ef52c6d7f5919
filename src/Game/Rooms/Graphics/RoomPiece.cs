using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.Rooms.Model;
using Sdk.Assets;

namespace Game.Rooms.Graphics;

/// <summary>
/// Effects that the clips of furniture call: dust, sparks, and the wipe over a surface, each as large as the piece.
/// </summary>
public sealed class RoomPiece : Component
{
    /// <summary>Marks pictures that do not belong to the piece, such as light: a tap goes through them.</summary>
    public const string Passing = "passing";

    /// <summary>Marks pictures of glass or railings: what lies behind them shows.</summary>
    public const string SeeThrough = "see-through";

    private const float FadeSeconds = 0.25f;
    private const float WipeSeconds = 0.85f;
    private const float WipeEdge = 160;

    // Wider pictures are walls and floors.
    private const float RoomWide = Room.DESIGN_WIDTH * 0.9f;

    private readonly List<Image> covers = [];

    /// <summary>The picture of each part, in their order.</summary>
    public List<Image> Pictures { get; } = [];

    /// <summary>What moves on the piece and is cut out of its picture, as far as it can be seen now.</summary>
    public List<Image> Parts =>
        Node.GetBelow<Image>()
            .FindAll(static image =>
                image is { Node: { Name: "Part", Tag: Passing }, Fill: > 0 } && image.Node.Get<Group>() is not { Alpha: 0 }
            );

    private GameObject Main => Pictures[0].Node;

    /// <summary>Sets the pose of a piece without any animation.</summary>
    public void Rest()
    {
        foreach (var part in Pictures.Select(static picture => picture.Node.Parent!))
        {
            part.Anchored = Vector2.Zero;
            part.Scale = Vector2.One;
            part.Rotation = 0;
            part.Get<Group>()?.Alpha = 1;
        }
    }

    /// <summary>Lays the pictures of the last design over its own, where they fade unless a wipe comes.</summary>
    public void CoverWith(List<Sprite> sprites)
    {
        DropCovers();
        foreach (var (picture, sprite) in Pictures.Zip(sprites))
        {
            if (picture.Sprite is not { } own || own == sprite)
                continue;
            LayCover(sprite, own, picture.Node);
        }
        // Moving parts lie in front of the last design's pictures, so they fade in as those fade out.
        foreach (var part in Parts)
        {
            part.Node.Parent!.GetOrAdd<Group>().Alpha = 0;
            part.Node.Parent.FadeTo(1, FadeSeconds);
        }
    }

    /// <summary>Lays the moving parts of the last design over this one, where they fade out with the rest.</summary>
    public void CoverWithParts(List<Image> parts)
    {
        if (Pictures is not [{ Sprite: { } own }, ..])
            return;
        foreach (var part in parts)
            LayCover(part.Sprite!, own, Main).Order = part.Order + 1;
    }

    protected override void Awake()
    {
        for (var i = 1; Node.TryFind($"0{i}/0{i}")?.Get<Image>() is { } picture; i++)
            Pictures.Add(picture);
    }

    /// <summary>Dust below the piece, with a sound if one is named.</summary>
    [ClipCall]
    private void Land(string sound)
    {
        AudioManager.Instance.PlaySound(sound);
        if (Pictures.Count == 0)
            return;
        if (Spawn("ep_land", Node.Position + Main.Position with { Y = 0 }) is not { } dust)
            return;
        var reach = Main.Size.X * 0.36f;
        dust.Find("Left")!.Position = new Vector2(-reach, 0);
        dust.Find("Right")!.Position = new Vector2(reach, 0);
        foreach (var side in dust.Children)
            side.Scale *= Math.Clamp(Main.Size.X / 380, 0.6f, 1.2f);
    }

    /// <summary>The piece lights up, and sparks rise from it.</summary>
    [ClipCall]
    private void Shine()
    {
        if (Pictures is not [{ Sprite: { } sprite }, ..])
            return;
        foreach (var picture in Parts.Prepend(Pictures[0]))
        {
            var glow = Lay("Glow", picture.Sprite!, picture.Node);
            glow.Node.Position = picture.Node.RectMin + picture.Node.Size / 2;
            glow.Effect = "add";
            glow.Alpha = sprite.Size.X > Room.DESIGN_WIDTH / 3 ? 0.16f : 0.4f;
            glow.Node.FadeTo(0, 0.45f).OnComplete(glow.Node.Destroy);
        }
        if (Spawn("ep_shine", Node.Position + Main.Position)?.Get<Particles>() is not { } sparks)
            return;
        sparks.Area = Main.Size * 0.75f;
        sparks.Emit((int)Math.Clamp(Main.Size.X * Main.Size.Y / 6000, 10, 26));
    }

    /// <summary>A band of sparks runs over the design that she has tried and now keeps.</summary>
    [ClipCall]
    private void Polish()
    {
        DropCovers();
        Parts.ForEach(static part => part.Node.Parent!.KillTweens(complete: true));
        RunSparks();
    }

    /// <summary>Wipes this design over the last one from left to right, behind a band of sparks.</summary>
    [ClipCall]
    private void Wipe()
    {
        covers.RemoveAll(static cover => !cover);
        var parts = Parts;
        foreach (var picture in parts.Concat(Pictures))
        {
            // It comes out of its hole by itself.
            if (picture is { Mode: ImageMode.Filled, Feather: 0 })
                continue;
            // Walls and floors fill the same place in every design. They can lie whole behind the last one, which costs less.
            if (covers.Count > 0 && picture.Node is { Tag: not SeeThrough, Size.X: > RoomWide })
                continue;
            // Moving parts lie in front of the last design, so they appear only as it goes, and the rest comes with them.
            Pass(picture, FillFrom.Left, late: parts.Count > 0 ? WipeEdge / 2 : 0);
        }
        foreach (var cover in covers)
        {
            cover.Node.KillTweens();
            cover.Node.GetOrAdd<Group>().Alpha = 1;
            Pass(cover, FillFrom.Right).OnComplete(cover.Node.Destroy);
        }
        RunSparks();
    }

    private void RunSparks()
    {
        if (Pictures.Count == 0)
            return;
        var middle = Node.Position + Main.Position;
        var half = new Vector2(Main.Size.X / 2, 0);
        if (Spawn("ep_wipe", middle - half)?.Get<Particles>() is not { } band)
            return;
        band.Area = new Vector2(60, Main.Size.Y * 0.85f);
        band.Duration = WipeSeconds;
        band.Rate = Main.Size.X * Main.Size.Y / 6000 + 60;
        band.Node.MoveTo(middle + half, WipeSeconds).SetEase(Ease.InOutSine);
    }

    /// <summary>
    /// The wipe passes over a picture. In the front half of its edge the new design comes, in the other half the last one goes.
    /// </summary>
    private Tween Pass(Image picture, FillFrom from, float late = 0)
    {
        var width = picture.Node.Size.X;
        var place = Main.FromCanvas(picture.Node.CanvasMiddle).X;
        var comes = from == FillFrom.Left;
        var beside = (Main.Size.X - width) / 2 + (comes ? place : -place) + late;
        picture.Mode = ImageMode.Filled;
        picture.From = from;
        picture.Feather = WipeEdge / 2;
        var (first, last) = comes ? (0, 1) : (1, 0);
        Fill(first);
        return Tweens.Number(first, last, WipeSeconds, Fill, picture.Node).SetEase(Ease.InOutSine);

        void Fill(float share) => picture.Fill = (share * (Main.Size.X + WipeEdge) - beside) / (width + WipeEdge / 2);
    }

    /// <summary>Lays a picture of the last design where it stood, over one of this design.</summary>
    private Image LayCover(Sprite sprite, Sprite own, GameObject over)
    {
        var cover = Lay("last", sprite, over);
        cover.Node.Position = (sprite.Origin + sprite.Size / 2 - own.Origin - own.Size / 2) * new Vector2(1, -1);
        cover.Node.FadeTo(0, FadeSeconds).OnComplete(cover.Node.Destroy);
        covers.Add(cover);
        return cover;
    }

    private void DropCovers()
    {
        covers.ForEach(static cover => cover.Node.Destroy());
        covers.Clear();
    }

    private static Image Lay(string name, Sprite sprite, GameObject over)
    {
        var image = new GameObject(name, over) { Size = sprite.Size, Tag = Passing }.Add<Image>();
        image.Sprite = sprite;
        image.Order = over.Get<Image>()!.Order;
        return image;
    }

    // Placed beside the piece in the tree, so that effects are neither squashed nor hidden with it.
    private GameObject? Spawn(string name, Vector2 at)
    {
        if (Resources.Load<GameObject>($"{PathManager.ROOM_EFFECT_PATH}/{name}") is not { } tree)
            return null;
        var effect = GameObject.Instantiate(tree, Node.Parent);
        effect.Position = at;
        Tweens.Delay(RoomItemGraphic.ChangeAniDuration, effect.Destroy, effect);
        return effect;
    }
}
