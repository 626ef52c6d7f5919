/*
 * Looks up each OpenGL function through SDL at the moment of the call and invokes it by raw
 * pointer, so nothing is cached and a context must be current on the calling thread. GlTexture
 * uses the texture calls in order: make a name, bind it, give it a size, then bind again before
 * each upload.
 */
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>The functions of OpenGL that the game calls itself, by their own names. Skia calls all others.</summary>
internal static unsafe class Gl
{
    public static uint GenTexture()
    {
        // A local lies on the stack, so its address needs no pinning while the driver writes the
        // one name.
        uint name;
        ((delegate* unmanaged<int, uint*, void>)SDL_GL_GetProcAddress("glGenTextures"u8))(1, &name);
        return name;
    }

    /// <summary>
    /// Skia remembers its own bindings, so GlTexture.Bind resets that part of its state after this
    /// call.
    /// </summary>
    public static void BindTexture(uint target, uint name) =>
        ((delegate* unmanaged<uint, uint, void>)SDL_GL_GetProcAddress("glBindTexture"u8))(target, name);

    /// <summary>
    /// Works on the bound texture; with pixels 0 it only reserves storage.
    /// </summary>
    public static void TexImage2D(
        uint target,
        int level,
        uint keptAs,
        int width,
        int height,
        int border,
        uint format,
        uint type,
        nint pixels
    ) =>
        ((delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, nint, void>)SDL_GL_GetProcAddress("glTexImage2D"u8))(
            target,
            level,
            keptAs,
            width,
            height,
            border,
            format,
            type,
            pixels
        );

    /// <summary>
    /// Overwrites a rectangle of the bound texture, which must lie within the size that TexImage2D
    /// gave.
    /// </summary>
    public static void TexSubImage2D(
        uint target,
        int level,
        int x,
        int y,
        int width,
        int height,
        uint format,
        uint type,
        nint pixels
    ) =>
        ((delegate* unmanaged<uint, int, int, int, int, int, uint, uint, nint, void>)SDL_GL_GetProcAddress("glTexSubImage2D"u8))(
            target,
            level,
            x,
            y,
            width,
            height,
            format,
            type,
            pixels
        );

    /// <summary>Null where OpenGL is missing.</summary>
    public static string? GetString(uint name)
    {
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        // The text belongs to the driver, so it is copied, not freed; a null pointer from it
        // becomes null.
        return getString is null ? null : Marshal.PtrToStringUTF8((nint)getString(name));
    }

    /// <summary>Does nothing where the driver has no such function.</summary>
    public static void ReleaseShaderCompiler()
    {
        var release = (delegate* unmanaged<void>)SDL_GL_GetProcAddress("glReleaseShaderCompiler"u8);
        if (release is not null)
            release();
    }
}
