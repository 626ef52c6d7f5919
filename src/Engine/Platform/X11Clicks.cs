using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>
/// X11 reports each click twice with the same time: at once, and as soon as the window manager has let it through. When the button
/// is up again by then, SDL takes that for another click.
/// </summary>
internal static unsafe class X11Clicks
{
    // X11's own numbers.
    private const int Extended = 35;
    private const int Press = 4;
    private const int Release = 5;

    private static uint pressed;
    private static uint released;

    /// <summary>Keeps the second reports from SDL.</summary>
    public static void TakeOnce() => SDL_SetX11EventHook(&IsNew, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool IsNew(nint data, nint e)
    {
        var report = (Report*)e;
        var kind = report->Head.Kind;
        if (report->Head.Type != Extended || kind is not (Press or Release) || report->Click is null)
            return true;
        // While another window has the keyboard, or the mouse is not known to be over this one, SDL itself passes over the first report.
        if (SDL_GetKeyboardFocus() is null || SDL_GetMouseFocus() is null)
            return true;
        ref var latest = ref kind == Press ? ref pressed : ref released;
        var time = (uint)report->Click->Time;
        // In milliseconds, which begin anew after 49 days.
        if (latest != 0 && (int)(time - latest) <= 0)
            return false;
        latest = time;
        return true;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Head
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Report
    {
        public Head Head;
        public uint Cookie;
        public Click* Click;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Click
    {
        public Head Head;
        public nuint Time;
    }
}
