using Engine;
using Engine.Input;

namespace Game.Downloads;

/// <summary>A hidden way to <see cref="AssetCheck"/>: three taps on each of two buttons, in as many rounds as are set.</summary>
public sealed class EnterAssetCheck : Component
{
    private const int Taps = 3;

    private int leftCnt;
    private int rightCnt;
    private bool enter;

    /// <summary>Rounds before the last.</summary>
    public int loopTime { get; set; }

    /// <summary>Uses two things that players never tap as hidden buttons, without sound or motion.</summary>
    public static void Hide(GameObject left, GameObject right)
    {
        var entry = left.Add<EnterAssetCheck>();
        entry.loopTime = 1;
        Listen(left, entry.LeftOnClick);
        Listen(right, entry.RightOnClick);

        static void Listen(GameObject node, Action tap)
        {
            var taps = node.Listen().On(PointerKind.Click, _ => tap());
            taps.Lifts = false;
            taps.Invites = static _ => false;
        }
    }

    public void LeftOnClick()
    {
        leftCnt++;
        Enter();
    }

    public void RightOnClick()
    {
        rightCnt++;
        Enter();
    }

    private void Enter()
    {
        // A tap too many on one of them shuts the way until the buttons are made anew.
        if (enter || leftCnt != Taps || rightCnt != Taps)
            return;
        leftCnt = 0;
        rightCnt = 0;
        enter = loopTime < 1;
        loopTime--;
        if (enter)
            AssetCheck.CheckStart();
    }
}
