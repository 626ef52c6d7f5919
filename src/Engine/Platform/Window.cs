using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The game's window: runs the frames, reports input and shows the picture when something has changed.</summary>
public sealed unsafe partial class Window : IDisposable
{
    private const int FramesWhileUnseen = 10;

    // After a new size, this many pictures are drawn whole, because the window's buffers follow late.
    private const int AfterResize = 3;

    // Share of the screen's height that a window takes at its first start.
    private const float FirstShare = 0.8f;

    // After a new drawing context it takes this many pictures until the still background is kept again (StillLayer). Only then is
    // memory tidied and measured.
    private const int AfterRenewal = 20;

    private readonly SDL_Window* window;
    private readonly FramePace pace = new(static time => SDL_DelayNS((ulong)time.TotalNanoseconds));
    private readonly PosixSignalRegistration[] signals;
    private readonly string? placeFile;
    private ISurface surface;
    private WindowPlace? place;
    private int width;
    private int height;
    private int wholePictures;

    // Counts down after a new drawing context; 0 when no tidying is due.
    private int picturesUntilTidying;
    private bool hasShownPicture;
    private volatile bool closed;

    private Window(SDL_Window* window, ISurface surface, string? placeFile, WindowPlace? place)
    {
        this.window = window;
        this.surface = surface;
        this.placeFile = placeFile;
        this.place = place;
        Host.Device = new DesktopDevice();
        Screen.IsDrawnInSoftware = surface is not GlSurface || GlSurface.IsSoftware;
        Renderer.Open(surface.Context);
        FitToPixels();
        SDL_AddEventWatch(&GoOnWhileHeld, 0);
        // Ctrl+C in a terminal and the end of a session close the window like its close button, so that the game is saved. Windows
        // ends a program without a terminal unasked when its user logs off; then the last save counts.
        signals =
        [
            PosixSignalRegistration.Create(PosixSignal.SIGINT, Close),
            PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close),
        ];
    }

    /// <summary>Raised when the first picture is on the screen.</summary>
    public event Action? Shown;

    /// <summary>Opens the window. Null when that fails, with a sentence that says why.</summary>
    public static Window? TryOpen(WindowOptions options, out string problem)
    {
        NativeMemory.ReturnLargeBlocks();
        SDL_SetHint(SDL_HINT_APP_NAME, options.Title);
        // The game does not need the compositor switched off.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        // A click from another window into this one is meant for what lies under the mouse, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // The window does not end the program by itself, because the game may ask the player first.
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
        var withOpenGl = options.OpenGl ?? GraphicsCard.IsLikely(options.CardNote);
        // X11 takes a picture as it lies in memory, Wayland only by way of OpenGL.
        if (!withOpenGl && OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            problem = $"There is no screen to open the window on ({SDL_GetError()}).";
            return null;
        }
        if (SDL_GetCurrentVideoDriver() == "x11")
            X11Clicks.TakeOnce();
        var place = options.Memory is null ? null : WindowPlace.Read(options.Memory);
        // Each way is the other's last resort.
        var surface = TryCreate(options, place, withOpenGl, out var window);
        surface ??= TryCreate(options, place, !withOpenGl, out window);
        if (surface is null)
        {
            problem = $"The window cannot be opened: {SDL_GetError()}.";
            SDL_Quit();
            return null;
        }
        if (options.OpenGl is null && surface is GlSurface)
            GraphicsCard.Note(options.CardNote, GlSurface.IsSoftware);
        problem = "";
        var opened = new Window(window, surface, options.Memory, place);
        opened.SetIcon(options.Icon);
        return opened;
    }

    private static ISurface? TryCreate(WindowOptions options, WindowPlace? place, bool withOpenGl, out SDL_Window* window)
    {
        window = Create(options, place, withOpenGl ? SDL_WindowFlags.SDL_WINDOW_OPENGL : 0);
        if (window is null)
            return null;
        ISurface? surface = withOpenGl ? GlSurface.TryCreate(window) : MemorySurface.TryCreate(window);
        if (surface is null)
            SDL_DestroyWindow(window);
        return surface;
    }

    private static SDL_Window* Create(WindowOptions options, WindowPlace? place, SDL_WindowFlags flags)
    {
        GlSurface.Prepare();
        flags |=
            SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (options.Fullscreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        var (width, height) = options.Size;
        SDL_Rect room;
        if (place is not null)
        {
            flags |= place.Filling;
            width = place.Window.Width;
            height = place.Window.Height;
        }
        else if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
        {
            var most = options.Memory is null ? 1 : FirstShare * room.h / height;
            var share = Math.Min(most, Math.Min((float)room.w / width, (float)room.h / height));
            width = (int)(width * share);
            height = (int)(height * share);
        }
        var window = SDL_CreateWindow(options.Title, width, height, flags);
        if (window is null)
            return null;
        SDL_SetWindowMinimumSize(window, 320, 180);
        if (place is not null)
            SDL_SetWindowPosition(window, place.Window.X, place.Window.Y);
        return window;
    }

    /// <summary>Runs the game until it ends.</summary>
    public void Run()
    {
        while (Frame()) { }
        Host.End();
    }

    /// <summary>Runs one frame, shows it and waits until the next is due; false once the game ends.</summary>
    public bool Frame() => Frame(wait: true);

    /// <summary>Runs one frame. Without waiting, the next can follow at once, for measurements.</summary>
    /// <param name="wait">Whether to wait until the next is due.</param>
    /// <param name="length">Seconds that the game goes on, in place of those that have passed.</param>
    public bool Frame(bool wait, float? length = null)
    {
        var rate = Host.IsPaused ? FramesWhileUnseen : Time.FrameRate;
        var seconds = pace.Begin(rate);
        TakeEvents();
        if (!GoOn(length ?? seconds))
            return false;
        if (wait)
            pace.Wait(rate);
        return true;
    }

    /// <summary>The part of a frame that follows the events; false once the game ends.</summary>
    private bool GoOn(float seconds)
    {
        Host.Frame(seconds);
        ShowCursor(Pointer.IsInvited);
        // The system's help with typing is switched on only while a text field has the keyboard.
        var isTyping = Keys.Field is not null;
        if (isTyping && !SDL_TextInputActive(window))
            SDL_StartTextInput(window);
        else if (!isTyping && SDL_TextInputActive(window))
            SDL_StopTextInput(window);
        if (closed || Host.IsQuitting)
            return false;
        // A request from an unseen window is dropped; the next thorough tidying makes it again.
        var wishesNewContext = NativeMemory.TakeWishForNewContext();
        if (wishesNewContext && !Host.IsPaused)
            Renew();
        if ((Root.IsChanged || wholePictures > 0) && !Host.IsPaused)
            Show();
        return true;
    }

    /// <summary>Shows the tree as it is, without running a frame: for the very first picture.</summary>
    public void Show() => Show(null);

    /// <summary>Writes the window's present picture as PNG.</summary>
    public void Save(string file) => Show(file);

    private void Show(string? file)
    {
        if (picturesUntilTidying > 0)
        {
            picturesUntilTidying--;
            if (picturesUntilTidying == 0)
                NativeMemory.Tidy();
        }
        var picture = surface.Begin(width, height, out var isEmpty);
        var isNew = Renderer.Update(picture.Canvas, isEmpty || wholePictures > 0);
        if (wholePictures > 0)
            wholePictures--;
        if (file is not null)
            Picture.Write(picture, file);
        // The first picture takes longest. The window is not shown before it is ready, because it would be empty.
        if (!hasShownPicture)
        {
            picture.Flush(submit: true, synchronous: true);
            SDL_ShowWindow(window);
        }
        if (isNew)
            surface.Show();
        if (hasShownPicture)
            return;
        hasShownPicture = true;
        Shown?.Invoke();
    }

    /// <summary>Makes a new drawing context, while the window keeps showing its last picture.</summary>
    private void Renew()
    {
        NativeMemory.BeginAnew();
        if (surface is not GlSurface)
            return;
        var start = Stopwatch.GetTimestamp();
        RenderTexture.MoveAllToMemory();
        Renderer.Release();
        surface.Dispose();
        surface = (ISurface?)GlSurface.TryCreate(window)
            ?? MemorySurface.TryCreate(window)
            ?? throw new IOException($"Nothing is left to draw with: {SDL_GetError()}.");
        Renderer.Open(surface.Context);
        Show();
        picturesUntilTidying = AfterRenewal;
        Log.Info($"The drawing context was made anew in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
    }

    private void Close(PosixSignalContext signal)
    {
        // Otherwise the system ends the program before the game is saved.
        signal.Cancel = true;
        closed = true;
    }

    private void FitToPixels()
    {
        int w;
        int h;
        if (!SDL_GetWindowSizeInPixels(window, &w, &h) || w <= 0 || h <= 0 || (w, h) == (width, height))
            return;
        width = w;
        height = h;
        Screen.Resize(w, h);
        wholePictures = AfterResize;
    }

    /// <summary>Lets the game rest while nobody sees it: minimised, covered or on another workspace.</summary>
    private void RestWhileUnseen()
    {
        var flags = SDL_GetWindowFlags(window);
        var isGone = (flags & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) != 0;
        // Not every system reports when a covered window can be seen again. A window that has the mouse or the keyboard is seen.
        var isCovered =
            (flags & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0
            && (flags & (SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS | SDL_WindowFlags.SDL_WINDOW_MOUSE_FOCUS)) == 0;
        // Before its first picture the window is hidden, and the game has to make one.
        var now = hasShownPicture && (isGone || isCovered);
        if (Host.IsPaused == now)
            return;
        // The screen stays awake while the player thinks, but not for a game that nobody sees.
        if (now)
            SDL_EnableScreenSaver();
        else
            SDL_DisableScreenSaver();
        Sound.Pause(now);
        Host.Pause(now);
        wholePictures = 1;
    }

    private void ToggleFullscreen()
    {
        // Waits until the window has reached the last requested state. Otherwise the same state would be requested again.
        SDL_SyncWindow(window);
        var flags = SDL_GetWindowFlags(window);
        var fills = (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0;
        // On Wayland a maximised window whose frame SDL draws would come back from the full screen in a size that the desktop
        // refuses by ending the game. So it comes back as it was before it was maximised.
        if (fills && (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 && SDL_GetCurrentVideoDriver() == "wayland")
        {
            SDL_RestoreWindow(window);
            SDL_SyncWindow(window);
        }
        SDL_SetWindowFullscreen(window, fills);
    }

    private void SetIcon(string name)
    {
        if (Resources.FindFile("sprites/" + name, ".webp", ".png") is not { } file)
            return;
        using var bitmap = SKBitmap.Decode(file, new SKImageInfo(128, 128, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        if (bitmap is null)
            return;
        var icon = SDL_CreateSurfaceFrom(
            bitmap.Width,
            bitmap.Height,
            SDL_PIXELFORMAT_BGRA32,
            bitmap.GetPixels(),
            bitmap.RowBytes
        );
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Closes the window.</summary>
    public void Dispose()
    {
        SDL_RemoveEventWatch(&GoOnWhileHeld, 0);
        foreach (var signal in signals)
            signal.Dispose();
        if (placeFile is not null)
            WindowPlace.Of(window, place)?.Write(placeFile);
        Renderer.Release();
        surface.Dispose();
        SDL_DestroyWindow(window);
        // All of it is freed anyway when the program ends.
        if (SoundDevice.TryClose())
            SDL_Quit();
    }
}
