using Engine;
using Engine.Animation;

namespace Game.Store;

/// <summary>
/// The figure in an offer's window. It plays "happy" all the time, or in turns with "idle" if its name begins with "host".
/// </summary>
public sealed class BundleSpineController : Component
{
    private const float ClapDuration = 3;
    private const float WaitDuration = 4;
    private const string Happy = "happy";
    private const string Calm = "idle";

    private Character? figure;
    private bool alternates;
    private bool isHappy;
    private float left;

    public void Init(Character? character)
    {
        figure = character;
        alternates = character?.Node.Name.StartsWith("host", StringComparison.OrdinalIgnoreCase) == true;
        ChangeToClap();
    }

    public void ChangeToClap()
    {
        isHappy = true;
        left = ClapDuration;
        LoopClap();
    }

    public void LoopClap() => figure?.Play(Happy, loop: true);

    public void ChangeToNormal()
    {
        isHappy = false;
        left = WaitDuration;
        figure?.Play(Calm, loop: false);
    }

    protected override void Update(float dt)
    {
        left -= dt;
        if (!alternates || left > 0)
            return;
        if (isHappy)
            ChangeToNormal();
        else
            ChangeToClap();
    }
}
