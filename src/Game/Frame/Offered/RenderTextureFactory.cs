using Engine.Drawing;

namespace Game.Frame;

/// <summary>Lends pictures to draw into, and keeps a few of each size for the next one who asks.</summary>
public sealed class RenderTextureFactory : GlobalSystem<RenderTextureFactory>, IInitable
{
    public const int MaxCountAKey = 2;

    private readonly List<RenderTexture> unusedRenderTexture = [];
    private readonly List<RenderTexture> usingRenderTexture = [];

    /// <summary>Samples of each pixel, in every texture of the factory.</summary>
    public int AntiAliasing { get; private set; } = 2;

    public void SetAntiAliasing(int level)
    {
        AntiAliasing = level;
        foreach (var texture in usingRenderTexture.Concat(unusedRenderTexture))
            texture.AntiAliasing = level;
    }

    /// <summary>The tree is flat, so a picture has no bits for its depth.</summary>
    public RenderTexture Create(string name, int width, int height, int depth = 0)
    {
        var texture = unusedRenderTexture.FindLast(free => free.Width == width && free.Height == height)
            ?? new RenderTexture(width, height) { AntiAliasing = AntiAliasing };
        unusedRenderTexture.Remove(texture);
        usingRenderTexture.Add(texture);
        texture.Name = name;
        return texture;
    }

    /// <summary>Takes back what it has lent; anything else is left alone.</summary>
    public void Destroy(RenderTexture? rt)
    {
        if (rt is null || !usingRenderTexture.Remove(rt))
            return;
        if (unusedRenderTexture.Count(free => free.Width == rt.Width && free.Height == rt.Height) < MaxCountAKey)
            unusedRenderTexture.Add(rt);
        else
            rt.Release();
    }

    public void ClearUnUsed() => Free(unusedRenderTexture);

    public void Init() { }

    public void Release()
    {
        Free(usingRenderTexture);
        ClearUnUsed();
    }

    private static void Free(List<RenderTexture> textures)
    {
        textures.ForEach(static texture => texture.Release());
        textures.Clear();
    }
}
