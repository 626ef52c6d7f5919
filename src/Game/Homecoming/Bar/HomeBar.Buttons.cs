using System.Collections;
using Engine;
using Engine.Animation;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Homecoming;

// The buttons that features add to the bar. One with nothing left to offer destroys itself. An event's button is made once: only
// after RemoveButton can it be made again.
public abstract partial class HomeBar
{
    // The orders from here to 20 belong to events.
    private const int FirstEvent = 1;

    private static readonly Vector2 BesidePlay = new(-428, 76);

    private readonly Dictionary<HomeButtonPlug, GameObject> buttons = [];

    // Those of events, the latest first.
    private readonly List<HomeButtonPlug> newest = [];
    private ButtonColumn left = null!;
    private ButtonColumn right = null!;

    /// <summary>
    /// The buttons that other features look up, each by its order. Those of the left column belong to timed events. A new button
    /// that nobody looks up needs no line here.
    /// </summary>
    public enum ButtonType
    {
        AdTask = 1,
        Bundle = 2,
        PiggyBank = 3,
        MarchCooking2022 = 11,
        SeasonMapLevelUp = 12,
        SeasonMap = 13,
        SeasonMap60002 = 14,
        Slot = 15,
        MapEctype = 16,
        MapEctype70002 = 17,
    }

    /// <summary>Asks every feature that has no button now whether it wants one, but for events that have had theirs.</summary>
    public void UpdateButtons()
    {
        var added = false;
        foreach (var plug in Sockets.Instance.HomeButtons.Where(MayCome).OrderBy(static plug => plug.Order))
        {
            try
            {
                if (plug.Create(ParentOf(plug.Column)) is not { } button)
                    continue;
                buttons[plug] = button;
                added = true;
                if (!IsEvent(plug))
                    continue;
                newest.Remove(plug);
                newest.Insert(0, plug);
            }
            catch (Exception error)
            {
                Log.Error($"Create activity button [{(ButtonType)plug.Order}] failed", error);
            }
        }
        if (added)
            ArrangeButtons();
    }

    public GameObject? GetButton(ButtonType type) =>
        buttons.FirstOrDefault(each => each.Key.Order == (int)type && each.Value).Value;

    public void RefreshLeftBtnPosToMiddle(ButtonType type, Action? cb) => RefreshLeftBtnPosToMiddle(GetButton(type), cb);

    /// <summary>Scrolls to a button, before a lesson points at it. Calls back also when there is none.</summary>
    public void RefreshLeftBtnPosToMiddle(GameObject? button, Action? cb)
    {
        StartRoutine(Scroll());

        IEnumerator Scroll()
        {
            yield return null;
            if (button)
                left.List.ShowNode(button, seconds: 0);
            yield return null;
            cb?.Invoke();
        }
    }

    /// <summary>Shows off a new button in the middle of the screen and flies it to its place.</summary>
    public void ShowBtnUnlockAnimation(Vector2 endValue, Action? onEnd)
    {
        const float look = 2;
        const float flight = 1;
        var all = GetItem("Root/BtnUnlockAnim");
        var button = GetItem("Root/BtnUnlockAnim/Root/BgImage");
        button.Position = Vector2.Zero;
        button.Scale = Vector2.Zero;
        EffectManager.Instance.Expect(look + flight);
        Tweens
            .Delay(
                0.5f,
                () =>
                {
                    all.Active = true;
                    button.ScaleTo(1.6f, 0.4f).SetEase(Ease.OutBack);
                },
                Node
            )
            .SetReal();
        button.ScaleTo(left.Node.Scale, flight).SetDelay(look).SetReal();
        button
            .WorldTo(endValue, flight)
            .SetEase(Ease.InOutSine)
            .SetDelay(look)
            .SetReal()
            .OnKill(() =>
            {
                all.Active = false;
                onEnd?.Invoke();
            });
    }

    private void InitButtons()
    {
        left = GetItem<ButtonColumn>("Root/SafeArea/LeftUI");
        right = GetItem<ButtonColumn>("Root/SafeArea/RightUI");
    }

    private void ListenToButtons()
    {
        foreach (var name in News())
            AddEvent(name, _ => UpdateButtons());
        AddEvent(EventEnum.OffersChanged, _ => RefreshOffers());
        AddEvent(EventEnum.GetRemoteMainBtnConfig, _ => SortLeftBtn());
    }

    // What may bring a button: the news of all features, and their own.
    private static IEnumerable<string> News() =>
        Sockets
            .Instance.HomeButtons.Select(static plug => plug.News)
            .OfType<string>()
            .Union([EventEnum.DOWNLOAD_FINISH, EventEnum.ACTIVITY_UPDATE]);

    // An event's button is not made again, even when it has gone.
    private bool MayCome(HomeButtonPlug plug) => !buttons.TryGetValue(plug, out var last) || (!last && !IsEvent(plug));

    private static bool IsEvent(HomeButtonPlug plug) => plug.Column == HomeColumn.Left && Enum.IsDefined((ButtonType)plug.Order);

    // Asks each offer again whether it is still there.
    private void RefreshOffers()
    {
        foreach (var (plug, button) in buttons)
            if (plug.Column == HomeColumn.Right)
                button.Destroy();
        UpdateButtons();
    }

    public void ArrangeButtons()
    {
        // Each is put before the last one, so the lowest place ends up first.
        foreach (var (_, button) in buttons.Where(static each => each.Value).OrderByDescending(each => PlaceOf(each.Key)))
            button.SetFirst();
        foreach (var (index, button) in ParentOf(HomeColumn.Bottom).Children.Where(each => each != GetNextLevelGroup).Index())
            button.Anchored = BesidePlay - new Vector2(index * (button.Size.X + 8), 0);
    }

    private int PlaceOf(HomeButtonPlug plug) => IsEvent(plug) ? FirstEvent + newest.IndexOf(plug) : plug.Order;

    // Events go to the top: first those that the table names, the highest order first, then the others by their number. Each is put
    // before the last one.
    private void SortLeftBtn()
    {
        var rows = HotelConfigManager.Instance.MainBtnConfigMap;
        var sorted = buttons
            .Where(static each => IsEvent(each.Key) && each.Value)
            .OrderByDescending(each => rows.ContainsKey(each.Key.Order))
            .ThenByDescending(each => rows.GetValueOrDefault(each.Key.Order)?.Order)
            .ThenBy(static each => each.Key.Order);
        foreach (var (_, button) in sorted.Reverse())
            button.SetFirst();
    }

    public GameObject ParentOf(HomeColumn column) =>
        column switch
        {
            HomeColumn.Left => left.Content,
            HomeColumn.Right => right.Content,
            _ => GetItem("Root/Bottom/MsgUI"),
        };
}
