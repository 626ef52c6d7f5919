using System.Collections;
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.Frame;

/// <summary>Hides its image, waits, and then shows one picture of the camera, as sharp as the screen.</summary>
public sealed class SceneRenderer2(string name, Camera camera, Image image) : SceneRenderer(name, camera, image)
{
    private readonly CameraTextureVisitor ctv = CameraManager.MainCameraNode.GetOrAdd<CameraTextureVisitor>();

    protected override Vector2 Pixels => Screen.Size;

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
        Show();
    }
}
