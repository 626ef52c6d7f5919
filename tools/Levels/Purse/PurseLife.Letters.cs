using System.Text.Json;

namespace Levels;

// The server's letters, each when its days and her level have come.
internal sealed partial class PurseLife
{
    private const string LevelsWon = "StorageSolitaire.currentSolitaireLevel";

    private readonly HashSet<string> read = [];

    private void ReadLetters()
    {
        // All that a letter can ask of her save.
        var save = JsonSerializer.SerializeToElement(new { StorageSolitaire = new { currentSolitaireLevel = levelsWon } });
        foreach (var letter in Content.Letters)
        {
            if (letter.SaveShows.Keys.FirstOrDefault(static number => number != LevelsWon) is { } other)
                throw new NotSupportedException($"The letter \"{letter.Id}\" asks for {other}, which these players do not have.");
            if (letter.Current(now) is { } run && letter.IsDue(save) && read.Add(run.Id))
                today.Letters += Take(letter.Message.Rewards.Select(static reward => $"{reward.RewardId}|{reward.RewardValue}"));
        }
    }
}
