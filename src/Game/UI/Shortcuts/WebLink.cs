using Engine;

namespace Game.UI;

public static class WebLink
{
    /// <summary>Accepts only web addresses, because others could start a program.</summary>
    public static Uri? Parse(string? link) =>
        Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? address : null;

    public static void Open(string? link)
    {
        if (Parse(link) is { } address)
            Host.Device.OpenUrl(address.AbsoluteUri);
    }
}
