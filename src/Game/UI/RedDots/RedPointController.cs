using System.Globalization;
using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

/// <summary>Shows its node while something waits under its key, and how much, if it has a label.</summary>
public sealed class RedPointController : Component
{
    private readonly EventListeners events = new();

    public string RedPointKey { get; set; } = "";

    public Label? NumText { get; set; }

    /// <summary>The dot of the key.</summary>
    public RedPointConfig? Cfg { get; private set; }

    public int Index => Cfg?.Index ?? 0;

    /// <summary>Binds the dot by code; a tree names its key in the file.</summary>
    public void SetData(string redPointKey, Label? numText = null)
    {
        RedPointKey = redPointKey;
        NumText = numText;
        UpdateDisplay();
    }

    protected override void Awake()
    {
        events.Add<RedPointEvent>(EventEnum.REDPOINT, OnChange);
        UpdateDisplay();
    }

    protected override void OnDestroy() => events.RemoveAll();

    private void OnChange(RedPointEvent change)
    {
        if (Cfg is not null && change.Index == Index)
            Show(Cfg.Value);
    }

    private void UpdateDisplay()
    {
        if (RedPointKey.Length == 0)
            return;
        Cfg = RedPointCenter.Instance.FindKey(RedPointKey);
        if (Cfg is null)
            Log.Warning($"There is no red dot '{RedPointKey}'");
        else
            Show(Cfg.Value);
    }

    private void Show(int value)
    {
        Node.Active = value > 0;
        if (value > 0 && NumText is not null)
            NumText.Text = value.ToString(CultureInfo.InvariantCulture);
    }
}
