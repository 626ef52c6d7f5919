using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The player's own computer.</summary>
internal sealed unsafe class DesktopDevice : Device
{
    public override string Language => field ??= FindLanguage();

    public override Vector2 ScreenSize
    {
        get
        {
            var mode = SDL_GetDesktopDisplayMode(SDL_GetPrimaryDisplay());
            return mode is null ? Screen.Size : new Vector2(mode->w, mode->h) * mode->pixel_density;
        }
    }

    public override float RefreshRate
    {
        get
        {
            var mode = SDL_GetDesktopDisplayMode(SDL_GetPrimaryDisplay());
            return mode is null || mode->refresh_rate <= 0 ? base.RefreshRate : mode->refresh_rate;
        }
    }

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Opens web and mail addresses only: a text from outside must not start a program.</summary>
    public override void OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
            Log.Warning($"Not a web address: {address}");
        else if (!SDL_OpenURL(uri.AbsoluteUri))
            Log.Warning($"Cannot open {address}: {SDL_GetError()}");
    }

    public override bool OpenFile(string path)
    {
        path = Path.GetFullPath(path);
        // Windows does not find a file by an address that spells foreign letters in numbers, as ö in %C3%B6.
        if (SDL_OpenURL(OperatingSystem.IsWindows() ? path : new Uri(path).AbsoluteUri))
            return true;
        Log.Warning($"Cannot open {path}: {SDL_GetError()}");
        return false;
    }

    private static string FindLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        return locales is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)locales[0].language) ?? "en" : "en";
    }
}
