namespace Sdk.Plugins;

public sealed partial class UserLoginDispatcher
{
    private static readonly UserLoginDispatcher s_Instance = new();

    /// <summary>A dispatcher that belongs to no service.</summary>
    public static UserLoginDispatcher GetInstance() => s_Instance;
}
