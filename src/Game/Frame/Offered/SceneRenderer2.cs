using System.Collections;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;

namespace Game.Frame;

/// <summary>Hides its image, waits, and then shows one picture of the camera, as sharp as the screen.</summary>
public sealed class SceneRenderer2 : SceneRenderer
{
    // Its own, so that several can wait for their pictures at once.
    private readonly CameraTextureVisitor ctv = CameraManager.MainCameraNode.Add<CameraTextureVisitor>();

    /// <summary>Its texture is as large as the screen, and named after the class, whatever name is given.</summary>
    public SceneRenderer2(string name, Camera camera, Image image)
        : base(camera, image, new RenderTexture((int)Screen.Size.X, (int)Screen.Size.Y) { Name = nameof(SceneRenderer2) })
    {
        ctv.Camera = camera;
        ctv.RT = Texture;
    }

    public override void Dispose()
    {
        base.Dispose();
        ctv.Destroy();
        Texture.Release();
    }

    protected override IEnumerator Run(float time)
    {
        Image.Sprite = null;
        Image.Color = Color.Clear;
        yield return Wait.Seconds(time);
        yield return Wait.EndOfFrame;
        ctv.CopyRTOnce = true;
        yield return Wait.EndOfFrame;
        if (!Image || Texture.Sprite is not { } picture)
            yield break;
        Image.Sprite = picture;
        Image.Color = Color.White;
    }
}
