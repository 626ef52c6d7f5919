using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// The facilities of the prepared map, and what their next level brings and costs. Argument, if any: the facility to show.
/// </summary>
[WindowPath(UINameConst.UpgradeUI)]
public sealed partial class UpgradeWindow : BetweenLevelsWindow
{
    public const int AnyFacility = -1;

    private const string Templates = "UI/Osk3UI/UpgradeUp/";
    private const string Entry = Templates + "HotelUpgradeItemButton";
    private const string Content = "Root/UpgradeGroup/ContentGroup/";
    private const string List = "Root/UpgradeGroup/ListGroup/Scroll View";
    private const int RowsOnASide = 3;
    private const int PooledEntries = 10;
    private const float ScrollSeconds = 0.5f;

    // The list stays at its top for so many entries.
    private const int AtTheTop = 5;

    private readonly Dictionary<int, UIUpgradeItem> entries = [];
    private readonly List<UIUpgradeAttrItem> rows = [];
    private int curId;

    /// <summary>Raised when the player turns to the tab of the level.</summary>
    public event Action? ClickOnLevelTabAction;

    /// <summary>True until the first selection in a new window, which makes it itself: that one has no sound.</summary>
    public static bool markFirstSelect { get; set; } = true;

    public GameObject BtnUpgrade => GetItem(Content + "UpgradeButton");

    public GameObject CloseTrans => GetItem("Root/BGGroup/CloseButton");

    private static HotelUpgradeModel? Model => ClientMgr.Instance.UpgradeModel;

    public static UpgradeWindow? Open(int facility = AnyFacility, UIWindowType type = UIWindowType.PopupTip) =>
        UIManager.Instance.OpenWindow<UpgradeWindow>(type, facility);

    /// <summary>Opens it with the advised upgrade, once for each advice. What is bought there is delivered at once.</summary>
    public static UpgradeWindow? OpenAdvised(HotelUpgradeModel model, UIWindowType type = UIWindowType.PopupTip)
    {
        model.CanShowArrive = true;
        model.NeedRecommend = false;
        return Open(model.GetRecommendID(), type);
    }

    public static void InitPool() => Pool.Fill(Entry, PooledEntries);

    /// <summary>Scrolls to a facility and shows it; one that is not listed changes nothing.</summary>
    public void SelectItem(int id)
    {
        if (!entries.TryGetValue(id, out var entry))
            return;
        // A toggle that is on already sends no event.
        var toggle = entry.Node.Get<Toggle>()!;
        if (toggle.IsOn)
            OnSelectItem(id);
        toggle.IsOn = true;
        StartRoutine(Scroll());

        IEnumerator Scroll()
        {
            yield return Wait.EndOfFrame;
            var list = GetItem<ScrollView>(List);
            var place = entry.Node.SiblingIndex;
            var to = place < AtTheTop ? 1 : (entries.Count - 1 - place) / (float)entries.Count;
            Tweens
                .Number(list.Normalised.Y, to, ScrollSeconds, share => list.Normalised = new Vector2(0, share), list.Node)
                .SetEase(Ease.Linear);
        }
    }

    /// <summary>Used as a tab: binds the one that leads to the level.</summary>
    public void BindLevelTab(Toggle tab) =>
        tab.Changed += isOn =>
        {
            if (isOn)
                ClickOnLevelTabAction?.Invoke();
        };

    public void OnSelectItem(int id)
    {
        curId = id;
        RefreshContent();
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", OnClickClose, Cancel);
        BindActions();
        AddRows("HotelUpgradeUpRight");
        AddRows("HotelUpgradeUpLeft");
        markFirstSelect = true;
    }

    protected override void AddEventListener()
    {
        AddEvent([EventEnum.CHANGE_GOLD, EventEnum.CHANGE_DIAMOND], () => RefreshAll(isNew: false));
        // A finished upgrade is shown, whichever entry is chosen.
        AddEvent<int>(EventEnum.HOTELCOMPONENT_UPGRADE, finished =>
        {
            curId = finished;
            entries.GetValueOrDefault(finished)?.Get<Toggle>()!.SetSilently(true);
            RefreshAll();
        });
        // A tab has no frame of its own.
        if (GetItem("Root/BGGroup").Active)
            GivesWayTo<HotelDeliveryController>();
    }

    protected override void Fill(object[] objs)
    {
        var model = ClientMgr.Instance.EnterPlayedMap();
        // While the steps at home run, deliveries wait for theirs.
        if (!WorldCheckModel.Instance.IsInCheck)
            model.CanShowArrive = true;
        if (entries.Count == 0)
            AddEntries(model);
        GetItem<Image>("Root/UICurrencyGroup/HotelCoinButton/Root/Image").Sprite = HotelUtils.GetCurCoinSprite();
        RefreshEntries();
        var asked = Optional<int?>(objs, 0) ?? curId;
        SelectItem(entries.ContainsKey(asked) ? asked : curId);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (destroy)
        {
            foreach (var entry in entries.Values)
                entry.Dispose();
            entries.Clear();
        }
        base.OnCloseWindow(destroy);
    }

    private void AddEntries(HotelUpgradeModel model)
    {
        var list = GetItem(List + "/Viewport/Content");
        foreach (var row in model.Listed())
        {
            var entry = Pool.Take(Entry, list)!.GetOrAdd<UIUpgradeItem>();
            entry.SetID(row.ItemId);
            entry.SetGroup(list);
            entry.AddEvent(OnSelectItem);
            entries[row.ItemId] = entry;
        }
        curId = entries.Keys.FirstOrDefault();
    }

    private void AddRows(string tree)
    {
        var template = Resources.Load<GameObject>(Templates + tree)!;
        for (var i = 0; i < RowsOnASide; i++)
        {
            var row = GameObject.Instantiate(template, GetItem(Content + "UpgradeDetailGroup"));
            rows.Add(row.Add<UIUpgradeAttrItem>());
        }
    }

    // With isNew the statistics hear when there is no video for the facility, so not at every change of the purse.
    private void RefreshAll(bool isNew = true)
    {
        if (!mIsOpen)
            return;
        RefreshEntries();
        RefreshContent(isNew);
    }

    private void RefreshEntries()
    {
        foreach (var entry in entries.Values)
            entry.Refresh();
    }

    private void RefreshContent(bool isNew = true)
    {
        rows.ForEach(static row => row.Hide());
        GetItem(Content + "FiniShText").Active = false;
        GetItem(Content + "LockText").Active = false;
        if (Model is not { } model || model.GetConfigByID(curId) is not { } now)
            return;
        GetItem<Label>(Content + "NameText").Key = now.Name;
        GetItem<Label>(Content + "DescriptionText").Key = now.Desc;
        var picture = GetItem<Image>(Content + "ItemBackground/ItemImage");
        var item = model.GetUpgradeItemByID(curId);
        picture.Sprite = HotelUtils.GetMapSprite(now.Demonstration);
        picture.Grey = item is null;
        if (item is not null)
            foreach (var gain in UpgradeGain.Of(model, curId))
                ShowGain(gain, item.IsMax);
        ShowActions(now, item, isNew);
    }

    private void ShowGain(UpgradeGain gain, bool isMax)
    {
        var row = rows.Find(row => !row.IsShow && row.IsLeft == gain.IsLeft);
        var icon = HotelUtils.GetCommonSprite(gain.Icon);
        row?.Refresh(gain.Name, icon, gain.Now.Share, gain.Next.Share, gain.Now.Text, gain.Next.Text, isMax);
    }
}
