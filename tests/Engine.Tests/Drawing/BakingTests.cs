/*
 * Each test writes SVG files into the "sprites" folder of its own temporary directory, runs the
 * baker over it as a separate process with Bake, and then looks at single pixels of the WebP files
 * or at the text the baker printed. The constructor puts one picture there for all tests, and
 * Dispose removes everything, the cache included.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>Runs the baker as the build does, with a cache of its own.</summary>
public sealed class BakingTests : IDisposable
{
    private const string BlurredTwins = """
        <svg xmlns="http://www.w3.org/2000/svg" width="100" height="50" viewBox="0 0 100 50">
          <filter id="blur" filterUnits="userSpaceOnUse" x="-900" y="-900" width="2000" height="2000"><feGaussianBlur stdDeviation="2"/></filter>
          <path d="M10 10h30v30h-30z" fill="red" filter="url(#blur)"/>
          <path d="M10 10h30v30h-30z" fill="blue" filter="url(#blur)" transform="translate(50 0)"/>
        </svg>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("baking").FullName;

    public BakingTests()
    {
        Directory.CreateDirectory(In("sprites"));
        File.WriteAllText(In("sprites/twins.svg"), BlurredTwins);
    }

    /// <summary>
    /// The squares cover 10 to 40 and 60 to 90, so 25 and 75 are their middles, too far inside for
    /// the blur to reach. The pixel at 6 lies about two deviations outside the edge, where only a
    /// faint trace of red is left.
    /// </summary>
    [Fact]
    public async Task BlurredTwinsKeepTheirColoursAndTheirSoftEdges()
    {
        await Bake("out");
        using var picture = SKBitmap.Decode(In("out/twins.webp"));
        Assert.Equal((SKColors.Red, SKColors.Blue), (picture.GetPixel(25, 25), picture.GetPixel(75, 25)));
        Assert.InRange(picture.GetPixel(6, 25).Alpha, 3, 30);
    }

    /// <summary>
    /// The view begins at 900, so the square from 910 to 940 lies at 10 to 40 in the picture, with
    /// 25 as its middle.
    /// </summary>
    [Fact]
    public async Task ABlurredShapeFarFromTheOriginIsNotLeftOut()
    {
        File.WriteAllText(
            In("sprites/far.svg"),
            """
            <svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="900 900 50 50">
              <filter id="blur" filterUnits="userSpaceOnUse" x="0" y="0" width="1000" height="1000" color-interpolation-filters="sRGB">
                <feGaussianBlur stdDeviation="1"/>
              </filter>
              <path d="M910 910h30v30h-30z" fill="red" filter="url(#blur)"/>
            </svg>
            """
        );
        await Bake("out");
        using var picture = SKBitmap.Decode(In("out/far.webp"));
        Assert.Equal(SKColors.Red, picture.GetPixel(25, 25));
    }

    /// <summary>
    /// The transform puts the square at 10 to 40. Its alpha, moved 10 to the left, covers 0 to 30;
    /// "out" leaves the blue flood where that is missing, and "atop" cuts it to the square. So 15
    /// is red, 35 is blue, and 42 stays empty.
    /// </summary>
    [Fact]
    public async Task AnInnerShadowLiesOnItsShapeInTheColourOfItsFlood()
    {
        File.WriteAllText(
            In("sprites/bevel.svg"),
            """
            <svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="0 0 50 50">
              <filter id="bevel" color-interpolation-filters="sRGB">
                <feOffset in="SourceAlpha" dx="-10" result="moved"/><feFlood flood-color="blue"/>
                <feComposite in2="moved" operator="out"/><feComposite in2="SourceGraphic" operator="atop"/>
              </filter>
              <g transform="translate(50 50)"><rect x="-40" y="-40" width="30" height="30" fill="red" filter="url(#bevel)"/></g>
            </svg>
            """
        );
        await Bake("out");
        using var picture = SKBitmap.Decode(In("out/bevel.webp"));
        Assert.Equal(
            (SKColors.Red, SKColors.Blue, 0),
            (picture.GetPixel(15, 25), picture.GetPixel(35, 25), picture.GetPixel(42, 25).Alpha)
        );
    }

    [Fact]
    public async Task ASpriteInAnotherIsPlacedByItsTransformAndNeverLeftOutInSilence()
    {
        File.WriteAllText(In("sprites/dot.svg"), Picture("""<path d="M0 0h10v10h-10z" fill="red"/>"""));
        File.WriteAllText(In("sprites/dots.svg"), Picture("""<use href="dot.svg" transform="translate(20 20)" />"""));
        File.WriteAllText(In("sprites/moved.svg"), Picture("""<use href="dot.svg" x="20"/>"""));
        File.WriteAllText(In("sprites/lost.svg"), Picture("""<use transform="scale(2)" href="dto.svg"/>"""));
        var told = await Bake("out");
        using var picture = SKBitmap.Decode(In("out/dots.webp"));
        Assert.Equal((0, SKColors.Red), (picture.GetPixel(5, 5).Alpha, picture.GetPixel(25, 25)));
        Assert.Contains("moved.svg(1): warning SPRITE: dot.svg is not shown", told, StringComparison.Ordinal);
        Assert.Contains("lost.svg(1): warning SPRITE: nothing has the id dto.svg", told, StringComparison.Ordinal);

        static string Picture(string inside) =>
            $"""<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="0 0 50 50">{inside}</svg>""";
    }

    [Fact]
    public async Task CheckoutsBakeAPictureOnceBetweenThemUnlessItChangedOrTheCacheIsDamaged()
    {
        // Both bakers start with an empty cache, and just one of them may do the work; the other
        // has to take its result.
        var atOnce = await Task.WhenAll(Bake("a"), Bake("b"));
        Assert.Single(atOnce, static told => told.Contains("Baked 1 of 1", StringComparison.Ordinal));
        Assert.Equal(File.ReadAllBytes(In("a/twins@2.webp")), File.ReadAllBytes(In("b/twins@2.webp")));

        var kept = Directory.GetFiles(In("cache"), "*.baked").Single();
        // Without its last ten bytes the kept picture is damaged, so the baker must notice and
        // bake again.
        File.WriteAllBytes(kept, File.ReadAllBytes(kept)[..^10]);
        Assert.Contains("Baked 1 of 1", await Bake("c"), StringComparison.Ordinal);

        // The output in "a" and the cache both hold the blue picture; the changed source must win
        // over them.
        File.WriteAllText(In("sprites/twins.svg"), BlurredTwins.Replace("blue", "lime", StringComparison.Ordinal));
        await Bake("a");
        using var picture = SKBitmap.Decode(In("a/twins.webp"));
        Assert.Equal(SKColors.Lime, picture.GetPixel(75, 25));
    }

    public void Dispose() => Directory.Delete(folder, true);

    private string In(string path) => Path.Combine(folder, path);

    private async Task<string> Bake(string output)
    {
        // The build puts the baker where it puts this test, but below the baker's own project.
        var baker =
            AppContext.BaseDirectory.Replace(
                Path.Combine("tests", "Engine.Tests"),
                Path.Combine("tools", "Bake"),
                StringComparison.Ordinal
            ) + "Bake.dll";
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [baker, In("sprites"), In(output)])
            {
                RedirectStandardOutput = true,
                Environment = { ["SPRITE_CACHE"] = In("cache") },
            }
        )!;
        // The output is read to its end before waiting for the exit, as a baker with a full pipe
        // would otherwise never finish.
        var told = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        Assert.Equal(0, process.ExitCode);
        return told;
    }
}
