/*
 * Draws one portrait cell and reports clicks on it. UpdateDisplay binds it to a row; a click then
 * clears that row's reminder and queues ClickOnHeadItem with the cell itself, leaving the choice
 * to the listener. A ChoosePortrait event makes each living cell compare its own id with the
 * chosen one, so the check mark moves without a redraw.
 */
using Engine;
using Engine.UI;
using Game.Config.General;
using Game.Frame;
using Game.UI;

namespace Game.Profile;

/// <summary>One portrait to choose.</summary>
public sealed class UserPortraitItem : Component
{
    private readonly EventListeners events = new();
    private UserPortrait? _config;

    public UserPortrait? GetCurConfig() => _config;

    public void UpdateDisplay(UserPortrait config, int curChoosePortraitId)
    {
        var model = UserProfileModel.Instance;
        var picture = Node.Find<Image>("Portrait")!;
        var isHers = model.IsPortraitUnlocked(config.Id);
        // Must be set before UpdateCurChoose below, which compares against it.
        _config = config;
        Node.Name = $"portrait_{config.Id}";
        picture.Sprite = model.GetPortraitSprite(config.Id);
        Locked.Show(picture, Node.Find("Lock")!, condition: isHers ? null : "");
        UpdateCurChoose(curChoosePortraitId);
    }

    /// <summary>
    /// An unbound cell has a null id, which equals no number, so its check mark is hidden.
    /// </summary>
    public void UpdateCurChoose(int curChooseId) => Node.Find("Check")!.Active = _config?.Id == curChooseId;

    protected override void Awake()
    {
        Node.GetOrAdd<Button>()
            .OnClick(() =>
            {
                if (_config is null)
                    return;
                RedPointCenter.Instance.Set(RedPointCfgModel.UserPortrait_ReminderPrefix + _config.Id, 0);
                EventDispatcher.Queue(EventEnum.ClickOnHeadItem, this);
            });
        events.Add<int>(EventEnum.ChoosePortrait, UpdateCurChoose);
    }

    /// <summary>
    /// Without this the dispatcher would go on calling a destroyed cell.
    /// </summary>
    protected override void OnDestroy() => events.RemoveAll();
}
