/*
 * Carries a result code from Constants together with a channel's own number and an optional
 * message, success being the default.
 */
namespace Sdk.Plugins;

/// <summary>The result of a service's operation.</summary>
public sealed record SDKError(int err, int channelErrno = 0, string? errmsg = null)
{
    public const int Success = Constants.kErrorSuccess;
    public const int UserCanceled = Constants.kErrorUserCanceled;
    public const int NotSupported = Constants.kErrorNotSupported;

    public SDKError()
        : this(Success) { }

    /// <summary>
    /// Declared by hand to be settable after construction; a record's own positional properties are
    /// init-only.
    /// </summary>
    public int err { get; set; } = err;
    public int channelErrno { get; set; } = channelErrno;
    public string? errmsg { get; set; } = errmsg;
}
