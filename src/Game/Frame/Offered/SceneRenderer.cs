using System.Collections;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Frame;

/// <summary>Shows in an image what a camera sees: moving for a while after each request, then still.</summary>
public class SceneRenderer(string name, Camera camera, Image image) : IDisposable
{
    private RenderTexture? rt;
    private Routine? coRender;

    protected Camera Camera => camera;

    protected Image Image => image;

    protected RenderTexture Texture => rt ??= RenderTextureFactory.Instance.Create(name, (int)Pixels.X, (int)Pixels.Y);

    protected virtual Vector2 Pixels => image.Node.Size;

    /// <summary>Begins anew, for so many seconds.</summary>
    public void Render(float time)
    {
        coRender?.Stop();
        coRender = CoroutineManager.Instance.StartCoroutine(Run(time));
    }

    public void Dispose()
    {
        coRender?.Stop();
        if (image)
        {
            image.Sprite = null;
            image.Color = Color.Clear;
        }
        RenderTextureFactory.Instance.Destroy(rt);
        rt = null;
        GC.SuppressFinalize(this);
    }

    protected virtual IEnumerator Run(float time)
    {
        var end = Time.Now + time;
        do
        {
            Texture.Draw(camera, except: image.Node);
            Show();
            yield return Wait.EndOfFrame;
        } while (image && Time.Now < end);
    }

    protected void Show()
    {
        if (image)
        {
            image.Sprite = Texture.Sprite;
            image.Color = Color.White;
        }
    }
}
