/*
 * Shows one facility in the list with its level, lock, running upgrade and advice. UpgradeWindow
 * takes it from the pool and calls SetID, SetGroup and AddEvent before Refresh. A toggle that is
 * switched on hands the ID to the window's callback.
 */
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.Hotel;

/// <summary>A facility in the upgrade window's list. It is lent from the pool, so each refresh draws all of it.</summary>
public sealed class UIUpgradeItem : Component
{
    private const int Pips = 6;

    private Action<int>? selected;

    public int ID { get; private set; }

    private Toggle Toggle => Get<Toggle>()!;

    public void SetID(int id)
    {
        ID = id;
        Node.Name = $"{id}";
    }

    public void SetGroup(GameObject ts) => Toggle.Group = ts.Get<ToggleGroup>();

    public void AddEvent(Action<int> onSelect) => selected = onSelect;

    public void Refresh()
    {
        if (ClientMgr.Instance.UpgradeModel is not { } model || model.GetConfigByID(ID) is not { } row)
        {
            Log.Error($"The facility {ID} has no upgrade");
            return;
        }
        var item = model.GetUpgradeItemByID(ID);
        var top = model.GetMaxConfig(ID)!.Level;
        for (var pip = 1; pip <= Pips; pip++)
        {
            // With a top level of 3, pips 1 to 3 are visible, and at level 1 only the first is
            // lit. A locked facility has no item, and a comparison with null is false, so none is
            // lit.
            Node.Find($"Level{pip}")!.Active = pip <= top;
            Node.Find($"Level{pip}/On")!.Active = pip <= item?.Level;
        }
        Node.Find("LockGroup")!.Active = item is null;
        Node.Find<Label>("LockGroup/NameLock")!.Key = row.Name;
        Node.Find<Label>("Name")!.Text = item is null ? "" : Label.Translate(row.Name);
        Node.Find<Image>("Icon")!.Sprite = HotelUtils.GetMapSprite(row.Demonstration);
        Node.Find("Driving")!.Active = item is { IsUpgrading: true };
        // The last advice of a map stays for good, also when it has been taken.
        var canBuy = item is { IsMax: false, IsUpgrading: false };
        Node.Find("RecommendGroup")!.Active = canBuy && model.GetRecommendID() == ID;
    }

    /// <summary>Back to the pool, switched off.</summary>
    public void Dispose()
    {
        // The pooled node outlives the window and would otherwise keep its callback and toggle
        // group.
        selected = null;
        Toggle.SetSilently(false);
        Toggle.Group = null;
        Pool.Give(Node);
    }

    /// <summary>
    /// Subscribing here and not in AddEvent keeps a reused entry from collecting handlers; only the
    /// callback changes.
    /// </summary>
    protected override void Awake() =>
        Toggle.Changed += isOn =>
        {
            if (!isOn || selected is null)
                return;
            if (!UpgradeWindow.markFirstSelect)
                AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
            // Shared by all entries: the first selection passes silently and clears it, so the
            // next one is heard.
            UpgradeWindow.markFirstSelect = false;
            selected(ID);
        };
}
