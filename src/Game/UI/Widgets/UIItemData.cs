using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// A cell that shows an item and how many of it, in red what the player cannot afford. Parts that the tree lacks are left out.
/// </summary>
public partial class UIItemData : UIGameObjectWrapper
{
    private static readonly Color Lacking = Color.Parse("#C63B35");

    private readonly Image? imgIcon;
    private readonly Label? txtName;
    private readonly Label? txtValue;
    private readonly Color defaultTextColor;

    /// <summary>The paths of its parts; without one there is no such part.</summary>
    public UIItemData(GameObject? go, string? imgKey = "Icon", string? nameTxtKey = null, string? valueTxtKey = "Content")
        : base(go)
    {
        imgIcon = TryGetItem(imgKey)?.Get<Image>();
        txtName = TryGetItem(nameTxtKey)?.Get<Label>();
        txtValue = TryGetItem(valueTxtKey)?.Get<Label>();
        defaultTextColor = txtValue?.Color ?? Color.White;
    }

    /// <summary>The sign before the amount.</summary>
    public enum ValueTextFormat
    {
        OnlyNumber = 0,
        PlusNumber = 1,
        MultiNumber = 2,
    }

    /// <summary>The item that is shown.</summary>
    public ItemData? ItemData { get; private set; }

    public void SetData(
        ItemData itemData,
        ValueTextFormat valueTextFormat = ValueTextFormat.OnlyNumber,
        bool setPic = true,
        bool redIfLack = false
    )
    {
        ItemData = itemData;
        if (setPic && imgIcon is not null)
            imgIcon.Sprite = UserData.Instance.GetResourceIcon(itemData.id);
        if (txtName is not null)
            txtName.Text = UserData.Instance.GetResourceName(itemData.id);
        if (txtValue is null)
            return;
        txtValue.Text =
            valueTextFormat switch
            {
                ValueTextFormat.OnlyNumber => "",
                ValueTextFormat.PlusNumber => "+ ",
                _ => "x ",
            } + ItemData.GetValueTextFormat(itemData);
        txtValue.Color = redIfLack && !UserData.Instance.CanAfford(itemData) ? Lacking : defaultTextColor;
    }
}
