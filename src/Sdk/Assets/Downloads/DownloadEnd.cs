using Engine.Data;

namespace Sdk.Assets;

/// <summary>How one attempt to download a file has ended.</summary>
/// <param name="Stage">Names the disk fault to the game; null when the disk is not to blame.</param>
/// <param name="HeadEvent">What the statistics hear when it ended before the size was known; null for nothing.</param>
internal sealed record DownloadEnd(
    DownloadResult Result,
    string Reason,
    string? Stage = null,
    CommonGameEventType? HeadEvent = CommonGameEventType.HeadFileFailure
)
{
    public const string DiskFull = "DiskFullException";
    public const string NoAnswer = "rep=null";

    public static readonly DownloadEnd Silence = new(DownloadResult.ServerUnreachable, NoAnswer);
    public static readonly DownloadEnd Full = new(DownloadResult.Failed, DiskFull, DiskFull);
    public static readonly DownloadEnd Aborted = new(DownloadResult.ForceAbort, NoAnswer);
    public static readonly DownloadEnd AbortedHead = Silence with { HeadEvent = CommonGameEventType.HeadFileAbort };

    public static DownloadEnd Of(Exception error) =>
        DiskErrors.IsFull(error) ? Full
        : error.GetType() == typeof(IOException) ? new(DownloadResult.Failed, nameof(IOException), nameof(IOException))
        : new(DownloadResult.Failed, error.Message);
}
