using Engine;
using Engine.Animation;
using Engine.UI;
using Game.UI;

namespace Game.Hotel;

/// <summary>A plane at the end of a world, which flies to the one beside it.</summary>
public abstract class WorldPlane : Component
{
    /// <summary>Called after the take-off.</summary>
    public Action? NextAction { get; set; }

    /// <summary>Called after the landing.</summary>
    public Action? ArriveAction { get; set; }

    /// <summary>It has taken off, and does so only once.</summary>
    public bool isClicked { get; set; }

    public Button btn_Plane { get; private set; } = null!;

    public Animator anim_Train => Get<Animator>()!;

    protected virtual bool IsOpen => true;

    /// <summary>Lands, and tells how many seconds that takes. Until then the player can tap nothing.</summary>
    public float PlayArrive()
    {
        Node.Active = true;
        WorldMapController.Instance?.ShowBar(false);
        return Fly("Plane_Appear", () =>
        {
            WorldMapController.Instance?.ResumeInteractive();
            ArriveAction?.Invoke();
        });
    }

    public virtual void PlaneClicked() => TakeOff();

    public void TakeOff()
    {
        if (isClicked)
            return;
        isClicked = true;
        Node.GetAbove<WorldMapChapter>()?.OnTakeOff();
        Fly("Plane_Disappear", () =>
        {
            NextAction?.Invoke();
            // It may have led nowhere.
            WorldMapController.Instance?.ResumeInteractive();
        });
    }

    protected override void Awake()
    {
        btn_Plane = Node.GetBelow<Button>()[0];
        btn_Plane.OnClick(PlaneClicked);
    }

    private float Fly(string clip, Action? then)
    {
        var engine = btn_Plane.Node.Find<Animator>("Seaplane");
        var padlock = btn_Plane.Node.TryFind("Lock");
        padlock?.Active = false;
        engine?.Play("flying");
        anim_Train.Play(clip, () =>
        {
            engine?.Play("moored");
            padlock?.Active = !IsOpen;
            then?.Invoke();
        });
        return CommonUtils.GetAnimTime(anim_Train, clip);
    }
}
