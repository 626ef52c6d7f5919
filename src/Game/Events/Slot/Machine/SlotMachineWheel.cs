using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.Events.Slot;

/// <summary>
/// One reel: an endless strip of symbols, shown with a few slots that are used again and again. A show index is a place on the
/// strip, an item index the symbol there. A slot's child "Blur", if it has one, takes its place while the reel is fast.
/// </summary>
public sealed class SlotMachineWheel : UIGameObjectWrapper
{
    public const float ShiftSeconds = 1.8f;

    private const int Turns = 4;
    private const float Spacing = 1.4f;

    // Symbols a second.
    private const float SharpBelow = 9;
    private const float BlurredFrom = 17;

    private readonly List<(GameObject Node, Image? Sharp, Image? Blur)> itemList = [];
    private readonly GameObject? itemRoot;
    private float itemSpace;
    private int _wheelIndex;
    private int _viewCount;
    private int _itemCount;
    private int curItemIndex;
    private ItemSetter? _itemSetter;

    /// <summary>The strip is the node at the path, without one the first child.</summary>
    public SlotMachineWheel(GameObject go, string? itemRootPath)
        : base(go) => itemRoot = string.IsNullOrEmpty(itemRootPath) ? go.Children.FirstOrDefault() : GetItem(itemRootPath);

    public delegate void ItemSetter(int wheelIndex, int itemIndex, GameObject item);

    /// <summary>The slot on the winning line.</summary>
    public GameObject Centre => itemList[ShowIndex2UiIndex(CalcCurShowIndex())].Node;

    /// <summary>The show index on the winning line, with its fraction.</summary>
    public float Place
    {
        get => -(itemRoot?.Position.Y ?? 0) / itemSpace;
        private set => itemRoot?.Position = new Vector2(0, -value * itemSpace);
    }

    public void Init(int wheelIndex, int viewCount, int itemCount, ItemSetter? itemSetter)
    {
        _itemSetter = itemSetter;
        _wheelIndex = wheelIndex;
        _itemCount = itemCount;
        // An odd number of slots, so that one is in the middle.
        _viewCount = viewCount / 2 * 2 + 1;
        for (var i = 0; i < _viewCount; i++)
        {
            if (DefaultItemGetter(i) is not { } slot)
                return;
            itemList.Add((slot, slot.Get<Image>(), slot.TryFind("Blur")?.Get<Image>()));
        }
        itemSpace = itemList[0].Node.Size.Y * Spacing;
        Show(0);
    }

    public GameObject? DefaultItemGetter(int index) => itemRoot is null ? null : ChildOrCopy(itemRoot, index);

    public int ShowIndex2ItemIndex(int showIndex) => Wrap(showIndex, _itemCount);

    public int ShowIndex2UiIndex(int showIndex) => Wrap(showIndex, _viewCount);

    public Vector2 GetShowItemPosition(int showIndex) => new(0, itemSpace * showIndex);

    public int CalcCurShowIndex() => (int)MathF.Round(Place);

    public void SetItemShow(int showIndex)
    {
        var slot = itemList[ShowIndex2UiIndex(showIndex)].Node;
        slot.Position = GetShowItemPosition(showIndex);
        _itemSetter?.Invoke(_wheelIndex, ShowIndex2ItemIndex(showIndex), slot);
    }

    public void Show(int itemIndex)
    {
        curItemIndex = itemIndex;
        Place = itemIndex;
        PaintAround(itemIndex);
        SetBlur(0);
    }

    /// <summary>Turns ever slower, stops on the symbol and calls back. A turn that is replaced does not call back.</summary>
    public void ShiftTo(int itemIndex, Action? callback)
    {
        if (itemRoot is null || itemList.Count == 0)
            return;
        itemRoot.KillTweens();
        var from = Place;
        var to = itemIndex + Turns * _itemCount;
        var last = curItemIndex;
        Tweens
            .Number(from, to, ShiftSeconds, Turn, itemRoot)
            .OnComplete(() =>
            {
                Show(itemIndex);
                callback?.Invoke();
            });

        void Turn(float place)
        {
            Place = place;
            // It slows down evenly.
            var speed = 2 * MathF.Sqrt(Math.Max(to - place, 0) * (to - from)) / ShiftSeconds;
            SetBlur(Math.Clamp((speed - SharpBelow) / (BlurredFrom - SharpBelow), 0, 1));
            if (CalcCurShowIndex() == last)
                return;
            last = CalcCurShowIndex();
            PaintAround(last);
        }
    }

    internal static GameObject? ChildOrCopy(GameObject parent, int index) =>
        index < parent.Children.Count ? parent.Children[index]
        : parent.Children.Count > 0 ? Engine.GameObject.Instantiate(parent.Children[0], parent)
        : null;

    private static int Wrap(int index, int count) => (index % count + count) % count;

    // All slots are painted, because several symbols may pass in a slow frame.
    private void PaintAround(int showIndex)
    {
        for (var i = -_viewCount / 2; i <= _viewCount / 2; i++)
            SetItemShow(showIndex + i);
    }

    private void SetBlur(float share)
    {
        foreach (var (_, sharp, blur) in itemList)
            if (sharp is not null && blur is not null)
            {
                sharp.Alpha = 1 - share * share;
                blur.Alpha = share;
            }
    }
}
