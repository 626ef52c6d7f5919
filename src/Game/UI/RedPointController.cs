using System.Globalization;
using Engine;
using Engine.UI;
using Game.App;

namespace Game.UI;

/// <summary>Shows its node while something waits under its key, and how much, if it has a label.</summary>
public sealed class RedPointController : Component
{
    public string RedPointKey { get; set; } = "";

    public Label? NumText { get; set; }

    /// <summary>Puts a red dot on a node by code.</summary>
    public static void Bind(GameObject badge, string key, Label? number = null)
    {
        var dot = badge.GetOrAdd<RedPointController>();
        (dot.RedPointKey, dot.NumText) = (key, number);
        dot.Refresh();
    }

    protected override void Awake()
    {
        EventDispatcher.Instance.AddEventListener("REDPOINT", OnChange);
        Refresh();
    }

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveEventListener("REDPOINT", OnChange);

    private void OnChange(BaseEvent message)
    {
        if (message is RedPointEvent change && RedPointCenter.IsAtOrBelow(change.Key, RedPointKey)) Refresh();
    }

    private void Refresh()
    {
        if (RedPointKey.Length == 0) return;
        var value = RedPointCenter.Instance.Get(RedPointKey);
        Node.Active = value > 0;
        if (value > 0 && NumText is not null) NumText.Text = value.ToString(CultureInfo.InvariantCulture);
    }
}
