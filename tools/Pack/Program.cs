/*
 * Reads the options, packs the resource folders with one Packer and turns the outcome into an exit
 * code. With an event it packs one folder, prints the file's name and ends there; otherwise it
 * publishes a version and, if asked, ships that same version into the build folder. Wrong
 * arguments give 2, and failures of files or data give 1.
 */
using Engine;
using Engine.Platform;
using Pack;

var ships = false;
var eventId = "";
var eventFolder = "";
var options = new Options(
    "Pack [options] FOLDER     writes the bundles and their version file there, for Server.Host --resources FOLDER"
)
    .With("--ship", "also puts them into 'build', so that the program comes with them and fetches only what changes", () =>
        ships = true
    )
    .WithText("--event", "ID", "packs only --folder, for the event of that id, and prints the name for its schedule", value =>
        eventId = value
    )
    .WithText("--folder", "PATH", "a folder of the resources, as sprites/events/coral-reef", value => eventFolder = value);
if (!options.Read(args, 1, out var exitCode))
    return exitCode;
var isForEvent = eventId.Length > 0;
// Either both of --event and --folder are given or neither: the comparison is true when just one
// of them has text.
if (options.Rest is not [var target] || isForEvent != eventFolder.Length > 0)
{
    Console.Error.WriteLine("Name the folder to write to, and --event only with --folder. --help says more.");
    return 2;
}

Log.Sink = static (level, text) =>
{
    if (level != LogLevel.Info)
        Console.Error.WriteLine(text);
};
var build = Path.Combine(Resources.Folder, "../build");
try
{
    // The resources come first, so their file wins over one of the same path in the build folder.
    // The constructor already reads and checks the files, hence its place inside the try.
    var packer = new Packer(Resources.Folder, build);
    if (isForEvent)
    {
        Console.WriteLine(packer.WriteEvent(target, eventId, eventFolder));
        return 0;
    }
    var version = packer.Write(target);
    if (ships)
        Packer.Ship(version, target, build);
    Console.WriteLine($"{version.Version}: {version.Bundles().Count()} bundles in {Path.GetFullPath(target)}");
    return 0;
}
catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"Nothing was published: {error.Message}");
    return 1;
}
