using Engine;
using Engine.Animation;
using Engine.Input;

namespace Game.Home;

/// <summary>The pelican before the hotel: greets whoever comes, and is glad of a tap.</summary>
public sealed class Bellhop : Component
{
    private Character figure = null!;

    protected override void Awake()
    {
        figure = Node.Find<Character>("Pelican")!;
        figure.Node.Listen().On(PointerKind.Click, _ => Once("happy"));
    }

    protected override void OnEnable() => Once("wave");

    private void Once(string clip)
    {
        figure.Play(clip, loop: false);
        figure.Queue("idle");
    }
}
