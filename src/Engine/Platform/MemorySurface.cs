using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Draws straight into the window's own memory, which the system shows.</summary>
internal sealed unsafe class MemorySurface : ISurface
{
    private readonly SDL_Window* window;
    private SDL_PropertiesID drawn;
    private SKSurface? surface;

    private MemorySurface(SDL_Window* window) => this.window = window;

    public GRContext? Context => null;

    /// <summary>Null when the system gives out no such memory, or in colours that Skia doesn't know.</summary>
    public static MemorySurface? TryCreate(SDL_Window* window)
    {
        // Otherwise SDL would show it by way of OpenGL.
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        // Skia learns here which instructions the processor has. Otherwise it uses the simplest, which take twice as long.
        SKGraphics.Init();
        var shown = SDL_GetWindowSurface(window);
        var isUsable = shown is not null && ColorsOf(shown) != SKColorType.Unknown;
        return isUsable ? new MemorySurface(window) : null;
    }

    public SKSurface Begin(int width, int height, out bool isEmpty)
    {
        var shown = SDL_GetWindowSurface(window);
        if (shown is null)
            throw new IOException($"The window has no memory to draw in: {SDL_GetError()}.");
        // A new size brings a new surface. It may have the old one's address, but never its properties.
        var next = SDL_GetSurfaceProperties(shown);
        isEmpty = next != drawn;
        if (!isEmpty)
            return surface!;
        drawn = next;
        surface?.Dispose();
        var size = new SKImageInfo(shown->w, shown->h, ColorsOf(shown), SKAlphaType.Opaque);
        surface = SKSurface.Create(size, shown->pixels, shown->pitch);
        return surface;
    }

    public void Show()
    {
        var changed = Renderer.Changed;
        var areas = stackalloc SDL_Rect[changed.Length];
        for (var i = 0; i < changed.Length; i++)
            areas[i] = new SDL_Rect
            {
                x = changed[i].Left,
                y = changed[i].Top,
                w = changed[i].Width,
                h = changed[i].Height,
            };
        SDL_UpdateWindowSurfaceRects(window, areas, changed.Length);
    }

    private static SKColorType ColorsOf(SDL_Surface* shown) =>
        shown->format switch
        {
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
            _ => SKColorType.Unknown,
        };

    public void Dispose()
    {
        surface?.Dispose();
        SDL_DestroyWindowSurface(window);
    }
}
