using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// A cell that shows an item and how many of it, in red what the player cannot afford. Parts that the tree lacks are left out.
/// </summary>
public class UIItemData : UIGameObjectWrapper
{
    private static readonly Color Lacking = Color.Parse("#C63B35");

    private readonly Image? _imgIcon;
    private readonly Label? _txtName;
    private readonly Label? _txtValue;
    private readonly Color _defaultTextColor;

    /// <summary>The paths of its parts; without one there is no such part.</summary>
    public UIItemData(GameObject? go, string? imgKey = "Icon", string? nameTxtKey = null, string? valueTxtKey = "Content")
        : base(go)
    {
        _imgIcon = TryGetItem(imgKey)?.Get<Image>();
        _txtName = TryGetItem(nameTxtKey)?.Get<Label>();
        _txtValue = TryGetItem(valueTxtKey)?.Get<Label>();
        _defaultTextColor = _txtValue?.Color ?? Color.White;
    }

    /// <summary>What stands before the amount.</summary>
    public enum ValueTextFormat
    {
        OnlyNumber = 0,
        PlusNumber = 1,
        MultiNumber = 2,
    }

    /// <summary>What is shown.</summary>
    public ItemData? ItemData { get; private set; }

    public void SetData(
        ItemData itemData,
        ValueTextFormat valueTextFormat = ValueTextFormat.OnlyNumber,
        bool setPic = true,
        bool redIfLack = false
    )
    {
        ItemData = itemData;
        if (setPic && _imgIcon is not null)
            _imgIcon.Sprite = UserData.GetResourceIcon(itemData.id);
        if (_txtName is not null)
            _txtName.Text = UserData.GetResourceName(itemData.id);
        if (_txtValue is null)
            return;
        _txtValue.Text =
            valueTextFormat switch
            {
                ValueTextFormat.OnlyNumber => "",
                ValueTextFormat.PlusNumber => "+ ",
                _ => "x ",
            } + ItemData.GetValueTextFormat(itemData);
        _txtValue.Color = redIfLack && !UserData.Instance.CanAfford(itemData) ? Lacking : _defaultTextColor;
    }

    public GameObject? GetImage() => _imgIcon?.Node;

    public Label? GetValueText() => _txtValue;
}
