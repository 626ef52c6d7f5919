/*
 * Draws a small red WebP picture through the renderer and checks when it is decoded or drawn anew
 * as its node grows. Light opens the renderer, writes the file and builds the node, so each test
 * sizes the screen first and then draws on its own surface.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class SpriteTests : Scene, IDisposable
{
    private readonly OwnResources resources = new();

    public void Dispose()
    {
        Renderer.Release();
        resources.Dispose();
    }

    [Fact]
    public void WhatSpringsUpWasDecodedAheadInItsSizeAtRest()
    {
        Screen.Resize(1920, 1080);
        var node = Light(0.3f);
        using var surface = SKSurface.Create(new SKImageInfo(1920, 1080));
        Renderer.Draw(surface.Canvas);

        // Without the file a later decode could only fail and leave a line, so empty Lines show
        // that the first draw at 0.3 decoded enough for full scale.
        File.Delete(Path.Combine(resources.Folder, "light.webp"));
        node.Scale = Vector2.One;
        for (var picture = 0; picture < 3; picture++)
            Renderer.Draw(surface.Canvas);
        Assert.Empty(Lines);
    }

    [Fact]
    public void WhatHasGrownIsDrawnOnceMoreOnlyForFinerPixels()
    {
        Screen.Resize(1334, 750);
        var node = Light(0.9f);
        using var surface = SKSurface.Create(new SKImageInfo(1334, 750));
        Renderer.Update(surface.Canvas, isEmpty: true);
        // What was drawn for 0.9 still serves 0.95; 1.5 leaves the root changed for one more
        // update, whose finer picture then serves 1.6.
        foreach (var (scale, isSharp) in new[] { (0.95f, true), (1.5f, false), (1.6f, true) })
        {
            node.Scale = new Vector2(scale);
            Renderer.Update(surface.Canvas, isEmpty: false);
            Assert.Equal(isSharp, !Root.IsChanged);
            Renderer.Update(surface.Canvas, isEmpty: false);
            Assert.False(Root.IsChanged);
        }
    }

    private GameObject Light(float scale)
    {
        Renderer.Open(null);
        using var red = new SKBitmap(80, 80);
        red.Erase(SKColors.Red);
        resources.Write("light.webp", red.Encode(SKEncodedImageFormat.Webp, 100).ToArray());
        var node = new GameObject("light") { Size = new Vector2(40), Scale = new Vector2(scale) };
        node.Add<Image>().Sprite = new Sprite { File = Path.Combine(resources.Folder, "light"), Size = new Vector2(40) };
        return node;
    }
}
