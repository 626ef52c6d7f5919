using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Draws into memory; SDL brings the picture into the window with whatever the machine has.</summary>
internal sealed unsafe class MemorySurface : ISurface
{
    private readonly SDL_Renderer* renderer;
    private SDL_Texture* texture;
    private SKSurface? surface;
    private SKImageInfo size;

    private MemorySurface(SDL_Renderer* renderer) => this.renderer = renderer;

    public static MemorySurface? TryCreate(SDL_Window* window)
    {
        var renderer = SDL_CreateRenderer(window, (byte*)null);
        if (renderer is null)
            return null;
        SDL_SetRenderVSync(renderer, 1);
        return new MemorySurface(renderer);
    }

    public SKSurface Begin(int width, int height, out bool isEmpty)
    {
        isEmpty = surface is null || size.Width != width || size.Height != height;
        if (!isEmpty)
            return surface!;
        Free();
        size = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        texture = SDL_CreateTexture(
            renderer,
            SDL_PIXELFORMAT_BGRA32,
            SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING,
            width,
            height
        );
        SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
        return surface = SKSurface.Create(size);
    }

    public void Show()
    {
        using var pixels = surface!.PeekPixels();
        SDL_UpdateTexture(texture, null, pixels.GetPixels(), pixels.RowBytes);
        SDL_RenderTexture(renderer, texture, null, null);
        SDL_RenderPresent(renderer);
    }

    private void Free()
    {
        surface?.Dispose();
        if (texture is not null)
            SDL_DestroyTexture(texture);
    }

    public void Dispose()
    {
        Free();
        SDL_DestroyRenderer(renderer);
    }
}
