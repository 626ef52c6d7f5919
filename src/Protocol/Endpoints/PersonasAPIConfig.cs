/*
 * Adds two requests for one path, told apart by the method: GET reads, POST updates.
 */
namespace Protocol;

/// <summary>The endpoints of the persona.</summary>
public sealed class PersonasAPIConfig : APIConfig
{
    public static new void Load(APITable table)
    {
        table.Add(nameof(CGetPersonas), new("/api/personas", "GET"));
        table.Add(nameof(CUpdatePersonas), new("/api/personas", "POST"));
    }
}
