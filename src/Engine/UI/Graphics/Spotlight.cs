using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>A dark cover with soft holes, round or rectangular.</summary>
public sealed class Spotlight : Graphic
{
    /// <summary>The <see cref="Edge"/> it begins with.</summary>
    public const float UsualEdge = 24;

    private const float Corner = 24;

    private static readonly SKPaint Cover = new();
    private static readonly SKPaint Rim = new();
    private static readonly SKPaint Pictured = new();
    private static readonly Dictionary<int, SKRuntimeEffect> Effects = [];

    private SKShader? shader;
    private int shaderLook;

    // The shader's picture, for as long as it stays the same: without a graphics card, the shader takes twenty times as long.
    private AtlasCell? picture;
    private (int Look, Matrix3x2 ToPixels, SKRect Near) pictured;

    /// <summary>Navy, as all shadows.</summary>
    public Spotlight() => Color = new Color(8, 32, 90, 168);

    /// <summary>The holes, in the node's units; call <see cref="Graphic.Redraw"/> after changing them.</summary>
    public List<SpotlightHole> Holes { get; } = [];

    /// <summary>How wide the holes' soft edge is; 0 is a hard one.</summary>
    public float Edge
    {
        get;
        set => Set(ref field, value);
    } = UsualEdge;

    /// <summary>Pointers pass through the holes.</summary>
    public bool OpenHoles { get; set; } = true;

    /// <summary>Leaves only this hole, or none; redraws only when that is a change.</summary>
    public void ShowOnly(SpotlightHole? hole)
    {
        var isShown = hole is null ? Holes.Count == 0 : Holes.Count == 1 && Holes[0] == hole;
        if (isShown)
            return;
        Holes.Clear();
        if (hole is { } open)
            Holes.Add(open);
        Redraw();
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        var surface = painter.Surface;
        var all = Node.Rect;
        Cover.Color = new SKColor(Color.R, Color.G, Color.B, painter.AlphaOf(Color));
        var near = SKRect.Intersect(all, NearHoles());
        if (near.Width <= 0 || near.Height <= 0)
        {
            surface.DrawRect(all, Cover);
            return;
        }
        // Draws four plain parts, and one in which each pixel computes its distance from the holes. That needs no layer.
        surface.DrawRect(all with { Bottom = near.Top }, Cover);
        surface.DrawRect(all with { Top = near.Bottom }, Cover);
        surface.DrawRect(near with { Left = all.Left, Right = near.Left }, Cover);
        surface.DrawRect(near with { Left = near.Right, Right = all.Right }, Cover);
        if (shader is null || shaderLook != Look)
            Shade();
        Rim.Shader = shader;
        // What looks the same for the second time is worth a picture of its own.
        if (painter.Atlas is { Context: null } atlas && pictured == (Look, painter.ToPixels, near))
        {
            DrawPicture(surface, atlas, near);
            return;
        }
        pictured = (Look, painter.ToPixels, near);
        picture?.Free();
        Rim.Color = Cover.Color;
        surface.DrawRect(near, Rim);
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => picture?.Free();

    private void DrawPicture(SKCanvas surface, Atlas atlas, SKRect near)
    {
        var toPixels = surface.TotalMatrix;
        var pixels = SKRectI.Ceiling(toPixels.MapRect(near), true);
        if (picture is not { IsGone: false })
        {
            picture = atlas.Add(pixels.Width, pixels.Height);
            picture.Page.Fill(picture, (near, toPixels, pixels.Location), static (canvas, hole) =>
            {
                canvas.Translate(-hole.Location.X, -hole.Location.Y);
                canvas.Concat(in hole.toPixels);
                Rim.Color = SKColors.White;
                canvas.DrawRect(hole.near, Rim);
            });
        }
        surface.ResetMatrix();
        Pictured.Color = Cover.Color;
        surface.DrawImage(atlas.Use(picture, Vector2.One).Image, picture.Place, pixels, SKSamplingOptions.Default, Pictured);
    }

    // An edge fades out a little beyond its width, as a blur does; even a hard one takes a pixel.
    private float SoftOf(SpotlightHole hole) => Math.Max((hole.Edge ?? Edge) * 0.56f, 0.7f);

    private SKRect NearHoles()
    {
        var low = new Vector2(float.MaxValue);
        var high = new Vector2(float.MinValue);
        foreach (var hole in Holes)
        {
            var reach = hole.Size / 2 + new Vector2(SoftOf(hole));
            low = Vector2.Min(low, hole.Center - reach);
            high = Vector2.Max(high, hole.Center + reach);
        }
        return Holes.Count == 0 ? SKRect.Empty : new SKRect(low.X, low.Y, high.X, high.Y);
    }

    private void Shade()
    {
        if (!Effects.TryGetValue(Holes.Count, out var effect))
        {
            effect = SKRuntimeEffect.CreateShader(Source(Holes.Count), out _);
            Effects[Holes.Count] = effect;
        }
        using var uniforms = new SKRuntimeEffectUniforms(effect)
        {
            ["shade"] = new[] { Color.R / 255f, Color.G / 255f, Color.B / 255f },
            ["softs"] = Holes.Select(SoftOf).ToArray(),
            ["boxes"] = Holes
                .SelectMany(static hole =>
                    new[] { hole.Center.X, hole.Center.Y, Math.Max(hole.Size.X / 2, 0.01f), Math.Max(hole.Size.Y / 2, 0.01f) }
                )
                .ToArray(),
            ["rounds"] = Holes.Select(static hole => hole.Round ? 1f : 0).ToArray(),
        };
        shader?.Dispose();
        shader = effect.ToShader(uniforms);
        shaderLook = Look;
    }

    private static string Source(int holes) =>
        FormattableString.Invariant(
            $$"""
            uniform float3 shade;
            uniform float softs[{{holes}}];
            uniform float4 boxes[{{holes}}];
            uniform float rounds[{{holes}}];

            half4 main(float2 at) {
                float dark = 1;
                for (int i = 0; i < {{holes}}; i++) {
                    float2 way = max(abs(at - boxes[i].xy), 0.001);
                    float2 reach = boxes[i].zw;
                    float least = min(reach.x, reach.y);
                    // The distance from the edge of a rectangle with round corners.
                    float corner = min({{Corner}}, least);
                    float2 beyond = way - reach + corner;
                    float fromBox = length(max(beyond, 0)) + min(max(beyond.x, beyond.y), 0) - corner;
                    // Roughly the distance from the edge of an ellipse.
                    float share = length(way / reach);
                    float fromEllipse = share * (share - 1) / length(way / (reach * reach));
                    float outside = mix(fromBox, fromEllipse, rounds[i]);
                    // A hole that closes fades away.
                    dark *= mix(1, smoothstep(-softs[i], softs[i], outside), min(least / softs[i], 1));
                }
                return half4(shade * dark, dark);
            }
            """
        );
}
