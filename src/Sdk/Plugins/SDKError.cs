namespace Sdk.Plugins;

/// <summary>How a service's operation ended.</summary>
public sealed record SDKError(int err = SDKError.Success, int channelErrno = 0, string errmsg = "")
{
    public const int Success = Constants.kErrorSuccess, UserCanceled = Constants.kErrorUserCanceled, NotSupported = Constants.kErrorNotSupported;
}
