/// <summary>The runtime looks for this name, outside any namespace, in what DOTNET_STARTUP_HOOKS points to.</summary>
internal static class StartupHook
{
    public static void Initialize() => Bench.InGame.Serve();
}
