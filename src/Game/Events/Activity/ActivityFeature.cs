/*
 * Connects the timed events to the game: their tables and table checks, what happens at the start
 * and before the home screen, and the developer commands. At the start the Model is disposed of,
 * and Restart then sets it going again before home. The commands find an event through Named and
 * pass it to TestSchedule, or act on the Model directly. Bad input ends in a FormatException with
 * a message for the developer.
 */
using Engine;
using Game.Config;
using Game.Config.Activity;
using Game.Frame;
using Game.UI;
using Sdk.Assets;
using static Game.Frame.DebugCfg;

namespace Game.Events.Activity;

/// <summary>The common parts of all timed events.</summary>
public sealed class ActivityFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.Table(ActivityConfigManager.Instance);
        // Another save may have been loaded: nothing stays of the events in the old one.
        game.AtStart("events", static () => Model.Instance.Dispose());
        game.BeforeHome(static () => Model.Instance.Restart());
        game.Check(CheckTables);
        game.Past(EventPasts.Promise);
        // Named is evaluated before TestSchedule is called, so an unknown type throws and leaves
        // the schedule as it was.
        game.Commands("Events", static () =>
            [
                .. Model.GetDebugCfg(),
                Closes("Start an event\npart of its type, as slot; seconds it lasts (3 days)", static (name, seconds) =>
                    TestSchedule.Start(Named(name), Number(seconds, (int)TestSchedule.UsualSeconds, least: 1))
                ),
                Closes("End an event\npart of its type; in seconds (5)", static (name, seconds) =>
                    TestSchedule.EndIn(Named(name), Number(seconds, 5))
                ),
                new("Fetch the calendar", static (_, _) => Model.Instance.Restart()),
                new("List the downloaded files", static (_, _) => CopyDownloads()),
            ]
        );
    }

    private static void CopyDownloads()
    {
        var folder = FilePathTools.persistentDataPath_Platform;
        if (!Directory.Exists(folder))
            throw new FormatException("Nothing has been downloaded.");
        // Paths are relative to the download folder. The .meta test is case-sensitive, and a
        // folder with no other files leaves an empty text on the clipboard.
        Host.Device.Clipboard = string.Concat(
            FilePathTools
                .GetFiles(folder)
                .Where(static path => !path.EndsWith(".meta", StringComparison.Ordinal))
                .Select(path =>
                    $"File: {Path.GetRelativePath(folder, path)}; last changed: {File.GetLastWriteTime(path)}; size: {new FileInfo(path).Length} bytes;\n"
                )
        );
        CommonUtils.Tell("The list is on the clipboard.");
    }

    // When the name fits several types, one whose event runs comes first.
    private static ModelBase Named(string name) =>
        Sockets
            .Instance.Plugged<EventPlug>()
            .Select(static plug => plug.Model())
            .OrderByDescending(static model => model.IsActivityInitialized())
            .FirstOrDefault(model => name.Length > 0 && model.ActivityType.Contains(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"No event's type holds '{name}'.");

    private static void CheckTables(ConfigCheck check)
    {
        var file = ActivityConfigManager.Instance;
        check.Each(file, "base", file.BaseList, null, row => check.Above(nameof(row.FetchCd), row.FetchCd));
        check.Each(file, "define", file.DefineList, null, row =>
        {
            // The two lists are handed together to CheckOpenType as conditions and their
            // parameters, so their lengths have to agree. The custom pair below follows the same
            // rule.
            check.Paired(nameof(row.OpenType), row.OpenType.Count, nameof(row.OpenTypeParam), row.OpenTypeParam.Count);
            check.Paired(
                nameof(row.OpenTypeCustom),
                row.OpenTypeCustom.Count,
                nameof(row.OpenTypeParamCustom),
                row.OpenTypeParamCustom.Count
            );
        });
        check.Each(file, "entity", file.EntityList, row =>
        {
            // An entity's ActivityType is the Id of a define. The chains pass over a row without a
            // define, so a wrong name would hold up its chain without any message.
            if (!file.DefineList.Exists(define => define.Id == row.ActivityType))
                check.Fault($"names the type {row.ActivityType}, which does not exist");
            // Duration is in seconds and is added to the start to get the end, so a run of 0
            // seconds would be over as it begins.
            check.Above(nameof(row.Duration), row.Duration);
        });
    }
}
