using Engine;
using Engine.Drawing;
using Game.App;
using Game.Config;
using Sdk.Core;

namespace Game.Startup;

/// <summary>Which files each scene cannot do without. A feature that has some of its own names them with <see cref="Need"/>.</summary>
public sealed class NextSceneResources : Singletion<NextSceneResources>
{
    private readonly List<(SceneType Scene, Func<IEnumerable<string>> Files)> needs =
    [
        (SceneType.Login, static () => ["sprites/sprites.txt", .. ConfigFiles.AtStart.Select(static file => file.ResourcePath + ".json")]),
        (SceneType.Home, static () => ["UI/Osk3UI/MainUI/UIMainGroup.xml", "UI/Osk3UI/MainUI/SeaView.xml"]),
    ];

    /// <summary>Names files by their paths below <c>resources</c>, asked for each time that scene is about to be shown.</summary>
    public void Need(SceneType scene, Func<IEnumerable<string>> files) => needs.Add((scene, files));

    /// <summary>What the scene needs and the player does not have.</summary>
    public List<string> FindMissing(SceneType scene) =>
        [.. needs.Where(need => need.Scene == scene).SelectMany(static need => need.Files()).Distinct().Where(static file => Resources.FindFile(file) is null)];

    /// <summary>Looks through the resources folder again, for what was put there meanwhile.</summary>
    public static void LookAgain()
    {
        Resources.Use();
        Sprites.Refresh();
    }
}
