using System.Globalization;
using System.Text.Json.Nodes;
using Engine;

namespace Levels;

// The server's letters, each when its days and her level have come. All rules for them are in src/Server/Content (Scheduled and
// Letter); here are those that our letters use.
internal sealed partial class PurseLife
{
    private static readonly DateTime FirstMonday = new(2027, 1, 4);

    private static readonly Lazy<JsonArray> Letters = new(static () =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(Resources.Folder, "../src/Server/Content/letters.json")))!.AsArray()
    );

    private readonly HashSet<(string Letter, int Round)> read = [];

    private void ReadLetters(int day)
    {
        foreach (var letter in Letters.Value.OfType<JsonNode>())
        {
            var age = letter["from"] is { } from
                ? (FirstMonday.AddDays(seed + day) - DateTime.Parse((string)from!, CultureInfo.InvariantCulture)).Days
                : 0;
            var (round, dayOfRound) = Math.DivRem(age, (int?)letter["everyDays"] ?? int.MaxValue);
            var isOver = dayOfRound >= (int?)letter["days"];
            var isTooEarly = levelsWon < (int?)letter["saveShows"]?["StorageSolitaire.currentSolitaireLevel"];
            if (isOver || isTooEarly)
                continue;
            var isNew = read.Add(((string)letter["id"]!, round));
            if (!isNew)
                continue;
            today.Letters += Take(
                letter["message"]!["rewards"]!.AsArray().Select(static reward => $"{reward!["rewardId"]}|{reward["rewardValue"]}")
            );
        }
    }
}
