using SkiaSharp;
using Svg.Skia;
using Shim = ShimSkiaSharp;

namespace Bake;

/// <summary>Records a drawing as the SVG renderer would, but with the layers (blurs, half-clear groups) mended.</summary>
/// <remarks>
/// The renderer makes a layer as large as its filter's region, mostly the whole picture for one small shadow. It also feeds a
/// filter with a copy of the shape, which it shares among shapes of one outline, whatever their colours.
/// </remarks>
internal static class Layers
{
    private static readonly SKRect Everywhere = new(-100_000, -100_000, 100_000, 100_000);

    // Elsewhere null stands for the layer itself. A blend without a background would be dropped, so it gets the layer moved by 0.
    private static readonly Shim.SKImageFilter Unchanged = Shim.SKImageFilter.CreateOffset(0, 0);

    public static SKPicture Record(SkiaModel renderer, Shim.SKPicture drawing)
    {
        using var commands = (drawing.Commands ?? []).GetEnumerator();
        return RecordUpToRestore(renderer, commands);
    }

    private static SKPicture RecordUpToRestore(SkiaModel renderer, IEnumerator<Shim.CanvasCommand> commands)
    {
        using var recorder = new SKPictureRecorder();
        // With its tree of bounds, the finished picture knows how large it is.
        var canvas = recorder.BeginRecording(Everywhere, useRTree: true);
        var saves = 0;
        while (commands.MoveNext())
        {
            var command = commands.Current;
            if (command is Shim.SaveCanvasCommand)
                saves++;
            if (command is Shim.RestoreCanvasCommand)
            {
                if (saves == 0)
                    break;
                saves--;
            }

            if (command is Shim.SaveLayerCanvasCommand layer)
            {
                using var content = RecordUpToRestore(renderer, commands);
                if (layer.Paint?.ImageFilter is { } filter)
                    DrawWithin(canvas, Reach(filter, content), own => DrawLayer(renderer, own, layer, content));
                else
                    DrawLayer(renderer, canvas, layer, content);
            }
            else if (command is Shim.DrawPictureCanvasCommand { Picture: { } inner })
            {
                using var content = Record(renderer, inner);
                canvas.DrawPicture(content);
            }
            else
            {
                renderer.Draw(command, canvas);
            }
        }
        return recorder.EndRecording();
    }

    /// <summary>
    /// Draws as a picture with these bounds. Skia itself measures a filter wrongly below a transform, and leaves out what it then
    /// takes to be empty.
    /// </summary>
    private static void DrawWithin(SKCanvas canvas, SKRect bounds, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(bounds));
        using var picture = recorder.EndRecording();
        canvas.DrawPicture(picture);
    }

    // A blur fades out within three deviations.
    private static SKRect Reach(Shim.SKImageFilter filter, SKPicture content) =>
        filter is Shim.BlurImageFilter { Input: null or Shim.PictureImageFilter } blur
            ? SKRect.Inflate(content.CullRect, 3 * blur.SigmaX + 2, 3 * blur.SigmaY + 2)
            : Everywhere;

    private static void DrawLayer(SkiaModel renderer, SKCanvas canvas, Shim.SaveLayerCanvasCommand layer, SKPicture content)
    {
        var described = layer.Paint?.Clone() ?? new Shim.SKPaint();
        described.ImageFilter = FedByItsLayer(described.ImageFilter);
        using var paint = renderer.ToSKPaint(described);
        // A mask acts also where it is empty, so its layer is not cut to the content.
        if (described.BlendMode == Shim.SKBlendMode.SrcOver && described.ColorFilter is null)
            canvas.SaveLayer(SKRect.Inflate(content.CullRect, 2, 2), paint);
        else
            canvas.SaveLayer(paint);
        canvas.DrawPicture(content);
        canvas.Restore();
    }

    /// <summary>A filter without an input takes what was drawn into its layer.</summary>
    private static Shim.SKImageFilter? FedByItsLayer(Shim.SKImageFilter? filter) =>
        filter switch
        {
            Shim.PictureImageFilter f when !IsFlood(f) => null,
            Shim.BlurImageFilter f => f with { Input = FedByItsLayer(f.Input) },
            Shim.ColorFilterImageFilter f => f with { Input = FedByItsLayer(f.Input) },
            Shim.OffsetImageFilter f => f with { Input = FedByItsLayer(f.Input) },
            Shim.BlendModeImageFilter f => f with
            {
                Background = FedByItsLayer(f.Background) ?? Unchanged,
                Foreground = FedByItsLayer(f.Foreground),
            },
            Shim.ArithmeticImageFilter f => f with
            {
                Background = FedByItsLayer(f.Background) ?? Unchanged,
                Foreground = FedByItsLayer(f.Foreground),
            },
            _ => filter,
        };

    /// <summary>A flood of colour comes as a picture too: one rectangle that fills it.</summary>
    private static bool IsFlood(Shim.PictureImageFilter filter) =>
        filter.Picture is { Commands: [Shim.DrawPathCanvasCommand { Path.Commands: [Shim.AddRectPathCommand only] }] } picture
        && only.Rect.Equals(picture.CullRect);
}
