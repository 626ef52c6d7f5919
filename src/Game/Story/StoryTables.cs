/*
 * Looks for mistakes in the story's tables and reports them through ConfigCheck. CheckScenes walks
 * the dialogue rows and compares them with the rooms and places of the home tables; CheckChapters
 * walks the steps that ChapterDialogueModle reads. Both use Knows to find out whether a figure can
 * play the animation that a row names.
 */
using Engine;
using Engine.Animation;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Config.Rooms;
using static Game.Story.DialogueTriggerType;

namespace Game.Story;

/// <summary>Checks the tables of scenes and chapters.</summary>
internal static class StoryTables
{
    public static void CheckScenes(ConfigCheck check)
    {
        var file = QZ7CfgGameConfigManager.Instance;
        var home = HomeConfigModel.Instance;
        HashSet<int> rooms = [.. home.GetRoomList().Select(static room => room.Id)];
        HashSet<int> places = [.. home.GetRoomNodeList().Select(static node => node.Id)];
        // Rows seen so far for each scene, which is also the DialogueId that the latest row should
        // have.
        var lines = new Dictionary<int, int>();
        check.Each(file, "dialogue", file.DialogueList, null, row =>
        {
            // Lines must count up from 1 within their scene, in table order. With ids 1, 2, 4 the
            // third row is compared with 3 and reported. Rows of different scenes may alternate,
            // because each scene has its own count.
            lines[row.ChapterId] = lines.GetValueOrDefault(row.ChapterId) + 1;
            if (row.DialogueId != lines[row.ChapterId])
                check.Fault("is out of its turn");
            if (!Enum.IsDefined((DialogueEffect)row.EffectType))
                check.Fault($"has the unknown effect {row.EffectType}");
            // Every position other than Left is taken as the right side.
            var speaker = row.SpeakerPosition == (int)DialoguePos.Left ? row.ModleLeft : row.ModleRight;
            if (speaker.Length == 0)
                check.Fault("has nobody on the side that speaks");
            check.Text(row.ModleName);
            check.Text(row.DialogueText);
            row.Background.ForEach(name => check.Sprite(DialogueController.BackgroundPath(name)));
            // A look is either an animation of the figure or a still picture. Only when the figure
            // lacks it must a sprite exist; an empty look is skipped.
            foreach (var (who, look) in new[] { (row.ModleLeft, row.LeftAnima), (row.ModleRight, row.RightAnima) })
                if (look.Length > 0 && !Knows(DialogueSide.FigurePath(who), look))
                    check.Sprite(DialogueSide.StillPath(look));
            foreach (var keepsake in row.Keepsakes)
            {
                check.Sprite(KeepsakeShow.SpriteOf(keepsake));
                check.Text(KeepsakeShow.NameOf(keepsake));
                check.Text(KeepsakeShow.CaptionOf(keepsake));
            }
            // Only a scene's first line names the moment at which it plays.
            if (row.DialogueId != 1)
                return;
            // What the value means depends on the trigger: a room's id for three of them, a
            // place's id for OnRoomNodeUnlock. Values of other triggers are not checked.
            var id = StringUtils.StringToInt(row.TriggerTypeNum);
            if ((DialogueTriggerType)row.TriggerType is OnRoomComplete or OnRoomUnlockEnter or OnCleanOver)
                check.Known("room", rooms, id);
            else if (row.TriggerType == (int)OnRoomNodeUnlock)
                check.Known("place", places, id);
        });
    }

    public static void CheckChapters(ConfigCheck check)
    {
        foreach (var step in ChapterDialogueModle.ReadSteps())
        {
            check.At($"{ChapterDialogueModle.ConfigPath}, id {step.id}");
            foreach (var key in new[] { step.desContent, step.LName, step.RName }.Where(static key => key.Length > 0))
                check.Text(key);
            // The lists belong together by index, so their lengths are compared with that of
            // artRes. A missing list counts as empty.
            foreach (var list in new[] { step.artStates, step.pointNames, step.pointOffset, step.isTurn })
                check.Paired("artRes", step.artRes?.Count ?? 0, "another list", list?.Count ?? 0);
            // Zip stops at the shorter list, so unequal lengths do no harm here; the comparison
            // above covers them.
            foreach (var (actor, state) in (step.artRes ?? []).Zip(step.artStates ?? []))
                if (!Knows(ChapterDialogueCtrl.ActorFolder + actor, state))
                    check.Fault($"has no actor {actor} who can \"{state}\"");
        }
    }

    /// <summary>
    /// Has comes first, so that Load is only asked for a tree that exists. One Character with the
    /// clip is enough.
    /// </summary>
    private static bool Knows(string tree, string clip) =>
        Resources.Has<GameObject>(tree)
        && Resources.Load<GameObject>(tree)!.GetBelow<Character>().Exists(figure => figure.Has(clip));
}
