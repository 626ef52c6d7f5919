namespace Protocol;

/// <summary>The endpoint of the A/B tests.</summary>
public sealed class AbtestAPIConfig : APIConfig
{
    public static new void Load(APITable table)
    {
        table.Add(nameof(CGetABTestConfig), new("/api/abtest", "GET"));
    }
}
