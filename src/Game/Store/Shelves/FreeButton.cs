using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Store;

/// <summary>
/// A button that gives something free, and then shows the time until it can be used again. It reads the clock each time.
/// </summary>
public sealed class FreeButton : Component
{
    private string word = "";
    private Func<long>? secondsLeft;
    private long shown = -1;

    public static void Bind(GameObject button, string word, Func<long> secondsLeft, Action take)
    {
        var free = button.GetOrAdd<FreeButton>();
        free.word = word;
        free.secondsLeft = secondsLeft;
        button.Get<Button>()!.OnClick(take);
    }

    protected override void OnEnable() => Update(0);

    protected override void Update(float dt)
    {
        if (secondsLeft is null)
            return;
        var left = Math.Max(secondsLeft(), 0);
        if (left == shown)
            return;
        shown = left;
        var isReady = left == 0;
        var label = Node.Find<Label>("Text")!;
        Get<Button>()!.Interactable = isReady;
        Node.Find("redDotImg")!.Active = isReady;
        // Of the free things only a video costs something: time.
        label.Style =
            !isReady ? "button-grey"
            : Get<Button>()!.Careful ? "button-orchid"
            : "button-green";
        Get<Image>()!.Show("ui/" + label.Style);
        if (isReady)
            label.Key = word;
        else
            label.Text = CommonUtils.FormatLongToTimeStr(left * 1000);
    }
}
