using Engine;
using Engine.Drawing;

namespace Game.Common;

/// <summary>Keeps the next picture of the rooms' camera in a texture, once for each request.</summary>
public sealed class CameraTextureVisitor : Component
{
    public RenderTexture? RT { get; set; }

    /// <summary>Asks for a copy. The next frame uses the request up, also when there is no texture.</summary>
    public bool CopyRTOnce { get; set; }

    protected override void LateUpdate(float dt)
    {
        if (CopyRTOnce)
            RT?.Draw(CameraManager.MainCamera);
        CopyRTOnce = false;
    }
}
