using System.Collections;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Frame;

/// <summary>Shows in an image what a camera sees: moving for a while after each request, then still.</summary>
public class SceneRenderer : IDisposable
{
    private Routine? coRender;

    /// <summary>The image shows a first picture at once.</summary>
    public SceneRenderer(string name, Camera camera, Image image)
        : this(camera, image, RenderTextureFactory.Instance.Create(name, (int)image.Node.Size.X, (int)image.Node.Size.Y)) =>
        Draw();

    protected SceneRenderer(Camera camera, Image image, RenderTexture texture)
    {
        Camera = camera;
        Image = image;
        Texture = texture;
    }

    protected Camera Camera { get; }

    protected Image Image { get; }

    protected RenderTexture Texture { get; }

    /// <summary>Begins anew, for so many seconds.</summary>
    public void Render(float time)
    {
        coRender?.Stop();
        coRender = CoroutineManager.Instance.StartCoroutine(Run(time));
    }

    public virtual void Dispose()
    {
        coRender?.Stop();
        if (Image)
            Image.Sprite = null;
        RenderTextureFactory.Instance.Destroy(Texture);
        GC.SuppressFinalize(this);
    }

    protected virtual IEnumerator Run(float time)
    {
        var end = Time.Now + time;
        do
        {
            Draw();
            yield return Wait.EndOfFrame;
        } while (Image && Time.Now < end);
    }

    private void Draw()
    {
        Texture.Draw(Camera, except: Image.Node);
        Image.Sprite = Texture.Sprite;
    }
}
