using Engine;
using Engine.UI;
using Game.Common;
using Sdk.Core;

namespace Game.UI;

/// <summary>An invisible button over the whole screen, for a bubble or the like: a tap closes it.</summary>
public sealed class BubbleCloseButtonController : Manager<BubbleCloseButtonController>
{
    private Action? mAction;
    private float timeLeft;
    private bool canClick;

    public void Open(Action? action, float count, bool canclick)
    {
        if (Node.Active)
        {
            Log.Error("A bubble is open already, and another cannot open");
            return;
        }
        mAction = action;
        canClick = canclick;
        timeLeft = count;
        // Neither a tap nor a time would ever close it.
        if (count <= 0 && !canclick)
            timeLeft = 0.1f;
        Node.Active = true;
    }

    public void Close()
    {
        timeLeft = 0;
        Node.Active = false;
        Once.Run(ref mAction);
    }

    protected override void Awake()
    {
        Node.SetParent(UIRoot.Instance.mRoot);
        Node.Stretch();
        Add<Canvas>().Order = 9999;
        Add<HitArea>();
        var button = Add<Button>();
        // What it closes has a sound of its own.
        button.Sound = "";
        // It lies over what has opened the bubble: who is still tapping there must not close it again.
        button.Careful = true;
        button.OnClick(() =>
        {
            if (canClick)
                Close();
        });
        Node.Active = false;
    }

    protected override void OnEnable() => BackEventManager.Subscribe(OnBackKey, BackEventManager.OverWindows, "bubble");

    protected override void OnDisable() => BackEventManager.UnSubscribe(OnBackKey, BackEventManager.OverWindows);

    private bool OnBackKey()
    {
        if (canClick)
            Close();
        return true;
    }

    protected override void Update(float dt)
    {
        if (timeLeft <= 0)
            return;
        timeLeft -= dt;
        if (timeLeft <= 0)
            Close();
    }
}
