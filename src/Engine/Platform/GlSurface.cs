using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Draws with OpenGL, straight into the window.</summary>
internal sealed unsafe class GlSurface : ISurface
{
    // OpenGL's own numbers.
    private const uint Rgba8 = 0x8058; // GL_RGBA8
    private const uint RendererName = 0x1F01; // GL_RENDERER

    // Textures of a full screen take about 60 MB at twice the size; with software OpenGL they are the game's own memory.
    private const long TextureMemory = 128 << 20;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;
    private readonly bool keepsPicture;

    // The window's own buffer, and what is drawn on: the same where the buffer keeps its picture, else a surface beside it.
    private SKSurface? surface;
    private SKSurface? picture;
    private GRBackendRenderTarget? target;

    private GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.context = context;
        // With software OpenGL on X11 the last picture stays in the buffer. Elsewhere several buffers take turns, or nothing is
        // guaranteed.
        keepsPicture = IsSoftware && SDL_GetCurrentVideoDriver() == "x11";
        context.SetResourceCacheLimit(TextureMemory);
    }

    public GRContext Context => context;

    /// <summary>Must be called before the window exists.</summary>
    public static void Prepare()
    {
        // Skia clips our few round shapes as well without a stencil buffer, which would be as large as the picture.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
    }

    /// <summary>Null when the machine has no suitable OpenGL.</summary>
    public static GlSurface? TryCreate(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl is null)
            return null;
        var functions = SDL_GL_MakeCurrent(window, gl) ? GRGlInterface.Create() : null;
        var context = functions is null ? null : GRContext.CreateGl(functions);
        if (context is null)
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        // Showing a picture waits for the screen.
        SDL_GL_SetSwapInterval(1);
        return new GlSurface(window, gl, context);
    }

    /// <summary>True when the OpenGL in use runs on the processor.</summary>
    public static bool IsSoftware => Gl.GetString(RendererName)?.StartsWith("llvmpipe", StringComparison.Ordinal) == true;

    /// <summary>Lets the driver free its shader compiler (7 MB with Mesa) until it is needed again.</summary>
    public static void ReleaseCompiler()
    {
        if (SDL_GL_GetCurrentContext() is not null)
            Gl.ReleaseShaderCompiler();
    }

    public SKSurface Begin(int width, int height, out bool isEmpty)
    {
        isEmpty = picture is null || target!.Width != width || target.Height != height;
        if (!isEmpty)
            return picture!;
        Free();
        target = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        picture = keepsPicture
            ? surface
            : SKSurface.Create(context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return picture;
    }

    public void Show()
    {
        if (picture != surface)
            picture!.Draw(surface!.Canvas, 0, 0, Painter.Copy);
        surface!.Canvas.Flush();
        context.Flush();
        // Always shows the whole picture. Mesa can copy parts, but X ends the program when a part reaches beyond a window that
        // has just changed its size.
        SDL_GL_SwapWindow(window);
    }

    private void Free()
    {
        picture?.Dispose();
        surface?.Dispose();
        target?.Dispose();
    }

    public void Dispose()
    {
        Free();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
