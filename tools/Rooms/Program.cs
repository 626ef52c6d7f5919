/*
 * Composes the rooms' tables, views and pictures in memory, and only then compares them with the
 * disk. Without arguments the stale files are rewritten or deleted; with --check they are only
 * listed. The exit code is 2 for other arguments, 1 for input that cannot be read or for stale
 * files under --check, and otherwise 0.
 */
using Bake;
using Rooms;
using Tools;

var writes = args is [];
if (!writes && args is not ["--check"])
{
    Console.Error.WriteLine(
        """
        Rooms            makes all that the game reads about its rooms from resources/sprites/rooms/*/room.json
        Rooms --check    changes nothing, and fails when any of it is stale
        """
    );
    return 2;
}

var output = new Output(Repository.Resources);
try
{
    // A room's number is its position in Plan.All plus one, so moving a plan renumbers rooms and
    // their files.
    var rooms = Plan.All.Select((plan, index) => Drawing.Read(output.Folder, index + 1, plan)).ToList();
    Tables.Write(output, rooms);
    foreach (var room in rooms)
    {
        Views.Write(output, room);
        Pictures.Write(output, room);
        Pictures.WritePins(output, room);
    }
    Pictures.Complete(output, rooms);
    // The developer menu's sample room is furnished from the lobby.
    Pictures.Write(output, Drawing.Read(output.Folder, 501, Plan.All[0]));
}
catch (Exception error) when (error is IOException or System.Text.Json.JsonException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

var stale = output.Finish(writes);
if (writes)
    Console.WriteLine($"{stale.Count} files changed");
else
    foreach (var file in stale)
        Console.Error.WriteLine($"{file} is stale: dotnet run --project tools/Rooms");
return writes || stale.Count == 0 ? 0 : 1;
