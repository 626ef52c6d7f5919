namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UserLoginDispatcher
{
    private static readonly UserLoginDispatcher s_Instance = new();

    /// <summary>A dispatcher that belongs to no service.</summary>
    public static UserLoginDispatcher GetInstance() => s_Instance;
}
