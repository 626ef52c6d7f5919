/*
 * Reads the command line, loads the shipped levels and runs one command. The options write into
 * the variables at the top through their callbacks, so these are final only after Read. The exit
 * code is 1 when a simulation reports trouble or a DesignException is caught, and 2 when the
 * command is missing or unknown; make and check return their own.
 */
using Engine.Platform;
using Levels;

var games = 1000;
var from = 1;
var to = int.MaxValue;
var columns = 5;
var file = "levels.png";
string[] only = [];
var boosters = false;
var retune = false;
var sketch = false;
var options = new Options(
    """
    Levels COMMAND [options]
      make      writes layouts and level table from the design book, with hands that fit the curve
      check     names what is wrong in layouts and tables
      simulate  four computer players play every level
      sheet     draws all layouts on one picture
      purse     a player's first 30 days
    """
);
// The number of games has to be above zero because Simulation divides by it.
options
    .With("--games", "N", "plays of each level (simulate)", value => int.TryParse(value, out games) && games > 0)
    .With("--from", "N", "first level", value => int.TryParse(value, out from))
    .With("--to", "N", "last level", value => int.TryParse(value, out to))
    .With("--only", "N,N", "just these levels", value =>
    {
        // Kept as text, since IsChosen compares written numbers; parsing only tests the input.
        only = value.Split(',');
        return only.All(number => int.TryParse(number, out _));
    })
    .With("--boosters", "takes boosters into the levels (simulate)", () => boosters = true)
    .With("--retune", "finds new hands also for layouts that did not change (make)", () => retune = true)
    .With("--sketch", "looks at the design book, before it is made (check, sheet)", () => sketch = true)
    .With("--columns", "N", "levels beside each other (sheet)", value => int.TryParse(value, out columns) && columns > 0)
    .WithText("--out", "FILE", "where the picture goes (sheet)", value => file = value);
if (!options.Read(args, 1, out var exitCode))
    return exitCode;

try
{
    Shipped.Load();
    // Needs Load before it. Only simulate and sheet use this list: make gets IsChosen itself, and
    // check is called without a selection.
    var chosen = Shipped.Levels.Where(level => IsChosen(Shipped.Number(level))).ToList();
    var command = options.Rest.Count > 0 ? options.Rest[0] : "";
    switch (command)
    {
        case "make":
            return Make.Run(number => retune && IsChosen(number));
        case "check":
            return sketch ? Check.Sketches() : Check.Run();
        case "simulate":
            return Report.Print(chosen, games, boosters) ? 0 : 1;
        case "sheet":
            // Sketches are drawn with the smallest hand that Tuner allows, which spares the many
            // games of tuning.
            Sheet.Save(
                sketch
                    ?
                    [
                        .. DesignBook
                            .Read(Shipped.Designs)
                            .Where(design => IsChosen(design.Number))
                            .Select(design => (Curve.Level(design, Tuner.LeastStock), design.Name)),
                    ]
                    : chosen.ConvertAll(level => (level, Shipped.Name(level))),
                columns,
                file
            );
            return 0;
        case "purse":
            Purse.Print();
            return 0;
        default:
            if (command.Length > 0)
                Console.Error.WriteLine($"There is no command '{command}'.");
            else
                Console.Error.WriteLine("Say what to do: make, check, simulate, sheet or purse.");
            return 2;
    }
}
catch (DesignException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

// A level must pass both filters: "--from 5 --only 3,7" leaves just 7.
bool IsChosen(int number) => number >= from && number <= to && (only.Length == 0 || only.Contains($"{number}"));
