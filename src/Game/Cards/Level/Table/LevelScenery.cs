using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>What lies behind the cards: scenery that moves is a node of the window, any other a picture.</summary>
internal sealed class LevelScenery(GameObject window)
{
    private readonly GameObject still = window.Find("BgImg")!;
    private GameObject shown = window.Find("BgImg")!;

    public void Show(string name)
    {
        var isMoving = CardPassDefine.IsMovingScenery(name);
        shown.Active = false;
        shown = (isMoving ? window.TryFind(name) : null) ?? still;
        shown.Active = true;
        // In place of a missing picture the last one stays.
        if (!isMoving && Resources.Load<Sprite>(name) is { } picture)
            still.Get<Image>()!.Sprite = picture;
    }

    /// <summary>Tints the scenery, not the cards. Unlike a shade it costs nothing to draw.</summary>
    public void Tint(Color color)
    {
        shown.KillTweens(below: true);
        foreach (var picture in shown.GetBelow<Image>())
            picture.ColorTo(color, 0.25f);
    }
}
