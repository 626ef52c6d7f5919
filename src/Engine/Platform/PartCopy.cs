using System.Runtime.InteropServices;
using Engine.Drawing;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Mesa on X11 can copy parts of the picture into the window; in software, copying all of it takes a millisecond.</summary>
internal sealed unsafe partial class PartCopy(nint display, nint drawable, delegate* unmanaged<nint, nint, int, int, int, int, void> copy)
{
    // Each call waits for the X server's answer, which takes as long as copying so many pixels.
    private const int PixelsOfACall = 300_000;

    /// <summary>For the current context; null where that is not offered.</summary>
    public static PartCopy? TryCreate()
    {
        if (SDL_EGL_GetCurrentDisplay() != 0) return null;
        var display = Ask("glXGetCurrentDisplay");
        var offers = (delegate* unmanaged<nint, int, nint>)SDL_GL_GetProcAddress("glXQueryExtensionsString");
        if (display == 0 || offers is null || Marshal.PtrToStringUTF8(offers(display, 0))?.Contains("GLX_MESA_copy_sub_buffer", StringComparison.Ordinal) != true) return null;
        return new PartCopy(display, Ask("glXGetCurrentDrawable"), (delegate* unmanaged<nint, nint, int, int, int, int, void>)SDL_GL_GetProcAddress("glXCopySubBufferMESA"));
    }

    /// <summary>
    /// Whether the window still has this size. Mesa learns of a new one before the game does, and a part that lies outside it
    /// is an error that ends the program.
    /// </summary>
    public bool Fits(SKSizeI size)
    {
        nint root;
        int left, top, width, height, border, depth;
        return XGetGeometry(display, drawable, &root, &left, &top, &width, &height, &border, &depth) != 0 && new SKSizeI(width, height) == size;
    }

    /// <summary>Shows these parts of a picture of this height.</summary>
    public void Show(ReadOnlySpan<SKRectI> parts, int height)
    {
        for (var i = 0; i < parts.Length;)
        {
            var part = parts[i++];
            while (i < parts.Length && Changes.Growth(part, parts[i]) < PixelsOfACall) part = SKRectI.Union(part, parts[i++]);
            copy(display, drawable, part.Left, height - part.Bottom, part.Width, part.Height);
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XGetGeometry(nint display, nint drawable, nint* root, int* left, int* top, int* width, int* height, int* border, int* depth);

    private static nint Ask(string function) => SDL_GL_GetProcAddress(function) is not 0 and var found ? ((delegate* unmanaged<nint>)found)() : 0;
}
