using Engine;
using Engine.Drawing;
using Engine.Platform;

namespace Game.Common;

/// <summary>Takes photos of what a camera sees, as large as the window.</summary>
public sealed class PhotoGrapher(Camera camera)
{
    private const int Quality = 75;

    /// <summary>The bytes of a JPEG file; null and a log line when the picture cannot be made.</summary>
    public byte[]? CamCapture()
    {
        var photo = new RenderTexture((int)Screen.Size.X, (int)Screen.Size.Y);
        try
        {
            photo.Draw(camera);
            return Picture.ToJpeg(photo.Sprite!, Quality);
        }
        catch (Exception error)
        {
            Log.Error(this, error);
            return null;
        }
        finally
        {
            photo.Release();
        }
    }
}
