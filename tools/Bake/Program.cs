/*
 * Picks a job by the shape of the command line and returns that job's result as the exit code;
 * arguments that fit no case print the usage and give 2.
 */
using Bake;

const string Usage = """
    Bake SPRITES OUTPUT          bakes every changed SVG below SPRITES into WebP files and an index in OUTPUT
    Bake icon NAME FILE…         makes the program's icon of a sprite, for Windows (.ico) or macOS (.icns)
    Bake sheet FOLDER… out.png   puts sprites side by side to look at: a folder (icons), a name (ui/window), or * for all
    """;

switch (args)
{
    case ["sheet", .. var names, var output] when names.Length > 0:
        return ContactSheet.Save(Path.Combine(Repository.Resources, "sprites"), names, output);
    case ["icon", var name, .. var outputs]:
        return ProgramIcon.Save(Path.Combine(Repository.Resources, "sprites"), name, outputs);
    // The folder must exist, or two stray words would start a baking. "sheet out.png" names no
    // sprite, so it passes the first case and ends at the usage, unless a folder called sheet is
    // there.
    case [var sprites, var output] when Directory.Exists(sprites):
        return new Baker(sprites, output, new Cache(Cache.UsualFolder)).Run();
    default:
        Console.Error.WriteLine(Usage);
        return 2;
}
