/*
 * Checks blur, captures, pooled textures and decoding by looking at pixels. WhiteRightHalf puts a
 * white area on the right of the room, leaving a sharp edge in the middle, and RedAt reads the
 * finished interface picture to the left or right of it. Changing the colour or moving the camera
 * afterwards shows whether a picture is still live or already frozen. Host.Step and Host.Frame
 * supply the frames in which captures are made.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class PictureTests : Scene
{
    [Fact]
    public void BlurSoftensTheRoomStandsStillFollowsTheCameraAndLeavesNothingBehind()
    {
        Assert.True(QualitySubSystem.Instance.Check());
        WhiteRightHalf();
        Assert.False(QualitySubSystem.Instance.Check());

        QZ7Utils.EnableBlur(true);
        Host.Step(0.5f);
        // Three pixels left of the edge was black; a value in between proves the blur, while 60
        // pixels away on either side the colours are still pure.
        Assert.InRange(RedAt(-3), 40, 140);
        Assert.Equal((0, 255), (RedAt(-60), RedAt(60)));

        var picture = CameraManager.MainCameraNode.Find<Image>("Blur")!;
        var still = picture.Sprite;
        Host.Step(1);
        // Nothing moved for a second, so the same sprite must still be in use and not a newly made
        // one.
        Assert.Same(still, picture.Sprite);

        // Moving the camera right shifts the white edge left on the screen, so the blurred picture
        // has to be made anew for the pixel at -60 to turn white.
        Camera.Room.Position = new Vector2(2, 0);
        Host.Step(0.5f);
        Assert.Equal(255, RedAt(-60));

        QZ7Utils.EnableBlur(false);
        Host.Step(0.5f);
        Assert.Equal((null, false), (picture.Sprite, picture.Enabled));
    }

    [Fact]
    public void ACaptureMovesForItsTimeAndGivesItsTextureBack()
    {
        var white = WhiteRightHalf();
        var image = new GameObject("Photo") { Size = new Vector2(200, 100) }.Add<Image>();
        var renderer = new SceneRenderer("photo", Camera.Room, image);
        Assert.Equal((0, 255), (RedAt(-50), RedAt(50)));
        renderer.Render(1);
        Assert.Equal((0, 255), (RedAt(-50), RedAt(50)));

        white.Color = new Color(100, 0, 0);
        // Runs past the one second given to Render, so the capture has taken up the dark red and
        // then stopped. The later black must not appear in it.
        Host.Step(1.1f);
        white.Color = Color.Black;
        Host.Step(0.1f);
        Assert.Equal(100, RedAt(50));

        renderer.Dispose();
        var factory = RenderTextureFactory.Instance;
        var again = factory.Create("again", 200, 100);
        // Dispose gave the texture back, and Create hands it out again with its old content: index
        // 199 is the last pixel of the first row, in the red half.
        Assert.Equal(100, again.ReadPixels()[199].R);
        factory.Destroy(again);
        // Returning a texture twice must not put it in the pool twice, or the next two requests
        // would share one texture.
        factory.Destroy(again);
        var one = factory.Create("one", 200, 100);
        var two = factory.Create("two", 200, 100);
        Assert.NotSame(one, two);

        // One texture is back in the pool, one is lent out and a third is made later; the setting
        // has to reach all three.
        factory.Destroy(one);
        factory.SetAntiAliasing(4);
        Assert.Equal((4, 4, 4), (one.AntiAliasing, two.AntiAliasing, factory.Create("three", 10, 10).AntiAliasing));
    }

    [Fact]
    public void APhotoAndACopyShowTheRoomAsItWasWhenAsked()
    {
        var white = WhiteRightHalf();
        var visitor = CameraManager.MainCameraNode.Add<CameraTextureVisitor>();
        visitor.RT = new RenderTexture(20, 1);
        visitor.CopyRTOnce = true;
        Host.Frame(0);
        using var photo = SkiaSharp.SKBitmap.Decode(new PhotoGrapher(Camera.Room).CamCapture());
        // The photo and the copy are made by now. Turning the wall black shows that neither
        // follows the room any more.
        white.Color = Color.Black;
        Host.Frame(0);

        Assert.Equal((0, 255), (photo.GetPixel(100, 100).Red, photo.GetPixel(photo.Width - 100, 100).Red));
        Assert.Equal(255, visitor.RT.ReadPixels()[15].R);

        visitor.CopyRTOnce = true;
        // Reading the property clears it: the tuple is evaluated from left to right, so the first
        // read gives true and the second false.
        Assert.Equal((true, false), (visitor.CopyRTOnce, visitor.CopyRTOnce));

        var image = new GameObject("Still") { Size = new Vector2(200, 100) }.Add<Image>();
        white.Color = new Color(100, 0, 0);
        var still = new SceneRenderer2("still", Camera.Room, image);
        still.Render(0.5f);
        var small = new GameObject("Twin") { Size = new Vector2(2), Position = new Vector2(0, 200) }.Add<Image>();
        using var twin = new SceneRenderer2("twin", Camera.Room, small);
        twin.Render(0.5f);
        // Right after Render the new colour is not yet visible; it appears once the 0.5 seconds
        // have passed. The twin runs alongside, so two captures must not disturb each other.
        Assert.Equal(0, RedAt(50));
        Host.Step(0.6f);
        Assert.Equal((0, 100), (RedAt(-50), RedAt(50)));
        Assert.True(small.Sprite is not null && visitor.RT is not null);
        still.Dispose();
        Assert.Null(image.Sprite);
    }

    [Fact]
    public void BytesThatAreNoPictureMakeNoSprite()
    {
        using var bitmap = new SkiaSharp.SKBitmap(3, 2);
        using var file = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);

        var whole = Texture2DFactory.Instance.CreateTexture("whole", file.ToArray())!;
        // A negative size gives a texture of 2 by 2.
        var blank = Texture2DFactory.Instance.CreateTexture("blank", -1, -1);
        Assert.Equal(("whole", new Vector2(3, 2), "blank", new Vector2(2)), (whole.Name, whole.Size, blank.Name, blank.Size));
        // Twenty bytes end inside the PNG header, so there is nothing to decode and the result is
        // null, as it is for no bytes at all.
        Assert.Null(Texture2DFactory.Instance.CreateTexture("cut", file.ToArray()[..20]));
        Assert.Null(Texture2DFactory.Instance.CreateTexture("empty", []));
    }

    private static Image WhiteRightHalf()
    {
        // Centred at x = 1000 with a width of 2000, the area runs from 0 to 2000, so its left edge
        // lies in the middle of the view.
        var node = new GameObject("Room") { Size = new Vector2(2000), Position = new Vector2(1000, 0) };
        node.Add<Canvas>().Camera = CanvasCamera.Room;
        return node.Add<Image>();
    }

    // The red of a pixel in the interface's picture, so many pixels right of the middle.
    private static int RedAt(int x)
    {
        var screen = new RenderTexture((int)Screen.Size.X, (int)Screen.Size.Y);
        screen.Draw(Camera.Interface);
        // Pixels are stored row by row. On a screen of 200 by 100, x = 50 reads index 200 * 50 +
        // 100 + 50 = 10150. An x beyond half the width would land in a neighbouring row.
        var red = screen.ReadPixels()[screen.Width * (screen.Height / 2) + screen.Width / 2 + x].R;
        screen.Release();
        return red;
    }
}
