using System.Collections;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;

namespace Game.Frame;

/// <summary>Hides its image, waits, and then shows one picture of the camera, as sharp as the screen.</summary>
public sealed class SceneRenderer2 : SceneRenderer
{
    private readonly CameraTextureVisitor ctv = CameraManager.MainCameraNode.GetOrAdd<CameraTextureVisitor>();

    /// <summary>Its texture is as large as the screen, and named after the class, whatever name is given.</summary>
    public SceneRenderer2(string name, Camera camera, Image image)
        : base(camera, image, new RenderTexture((int)Screen.Size.X, (int)Screen.Size.Y) { Name = nameof(SceneRenderer2) }) { }

    public override void Dispose()
    {
        base.Dispose();
        Texture.Release();
    }

    protected override IEnumerator Run(float time)
    {
        Image.Sprite = null;
        Image.Color = Color.Clear;
        yield return Wait.Seconds(time);
        yield return Wait.EndOfFrame;
        ctv.Camera = Camera;
        ctv.RT = Texture;
        ctv.CopyRTOnce = true;
        yield return Wait.EndOfFrame;
        ctv.RT = null;
        if (!Image)
            yield break;
        Image.Sprite = Texture.Sprite;
        Image.Color = Color.White;
    }
}
