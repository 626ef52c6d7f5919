namespace Sdk.Plugins;

/// <summary>How a service's operation ended.</summary>
public sealed record SDKError(int err = SDKError.Success, int channelErrno = 0, string errmsg = "")
{
    public const int Success = 0, UserCanceled = 3, NotSupported = 7;
}
