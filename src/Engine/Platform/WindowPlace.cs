using System.Drawing;
using Engine.Data;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>
/// The window's place and screen, and whether it fills the screen. A small file keeps them until the next start.
/// </summary>
internal sealed unsafe record WindowPlace(Rectangle Window, Rectangle Screen, SDL_WindowFlags Filling)
{
    private const SDL_WindowFlags Fills = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;

    /// <summary>The place that a file keeps; null without one, or when its screen is gone.</summary>
    public static WindowPlace? Read(string file)
    {
        try
        {
            var numbers = Array.ConvertAll(File.ReadAllText(file).Split(' '), static part =>
                int.TryParse(part, out var number) ? number : 0
            );
            // The window, its screen, and how it fills that.
            if (numbers.Length != 9)
                return null;
            var window = new Rectangle(numbers[0], numbers[1], numbers[2], numbers[3]);
            var screen = new Rectangle(numbers[4], numbers[5], numbers[6], numbers[7]);
            if (window.Width <= 0 || window.Height <= 0)
                return null;
            using var screens = SDL_GetDisplays();
            for (var i = 0; i < screens?.Count; i++)
                if (BoundsOf(screens[i]) == screen)
                    return new(window, screen, (SDL_WindowFlags)numbers[8] & Fills);
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            // Without a place the window opens as it did the first time.
        }
        return null;
    }

    /// <summary>Where the window is now. A window that fills the screen keeps the place to which it will return.</summary>
    public static WindowPlace? Of(SDL_Window* window, WindowPlace? before)
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            return before;
        if ((flags & Fills) != 0)
            return before is null ? null : before with { Filling = flags & Fills };
        int x;
        int y;
        int w;
        int h;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &w, &h);
        return new(new(x, y, w, h), BoundsOf(SDL_GetDisplayForWindow(window)), 0);
    }

    public void Write(string file)
    {
        var window = Window;
        var screen = Screen;
        try
        {
            File.WriteAllText(
                file,
                $"{window.X} {window.Y} {window.Width} {window.Height} {screen.X} {screen.Y} {screen.Width} {screen.Height} {(int)Filling}"
            );
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"The window's place is not remembered: {error.Message}");
        }
    }

    private static Rectangle BoundsOf(SDL_DisplayID screen)
    {
        SDL_Rect bounds;
        return SDL_GetDisplayBounds(screen, &bounds) ? new(bounds.x, bounds.y, bounds.w, bounds.h) : default;
    }
}
