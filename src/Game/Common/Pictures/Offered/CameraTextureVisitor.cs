using Engine;
using Engine.Drawing;

namespace Game.Common;

/// <summary>Keeps the next picture of a camera in a texture, once for each request.</summary>
public sealed class CameraTextureVisitor : Component
{
    private bool isAsked;

    public Camera Camera { get; set; } = CameraManager.MainCamera;

    public RenderTexture? RT { get; set; }

    /// <summary>Asks for a copy. Reading uses the request up; the next frame does, also when there is no texture.</summary>
    public bool CopyRTOnce
    {
        get
        {
            var wasAsked = isAsked;
            isAsked = false;
            return wasAsked;
        }
        set => isAsked = value;
    }

    protected override void LateUpdate(float dt)
    {
        var isRequested = CopyRTOnce;
        if (!isRequested || RT is null)
            return;
        RT.Draw(Camera);
        Log.Info($"Camera[{Node.Name}]:Blit a render texture");
    }
}
