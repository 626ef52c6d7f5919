/*
 * Shows the announcement that NewEventModel holds. TryOpen opens the window only outside a game
 * and when the model finds the announcement due and its picture at hand. OnOpenWindow fills in
 * picture, text and link, the button follows the link, and closing starts the pause before the
 * next showing.
 */
using Engine.UI;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Game.Social;

/// <summary>An announcement: a picture, a few words and perhaps a link.</summary>
public sealed class NewEventController : UIWindow
{
    private const string Window = "NewEvent/";

    private string link = "";

    protected override string Body => "NewEvent";

    /// <summary>The step at home.</summary>
    public static bool TryOpen()
    {
        if (Whereabouts.Instance.IsInTheGame || !NewEventModel.Instance.GetOpenState())
            return false;
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowUpgrade");
        // False also when the window could not be opened.
        return UIManager.Instance.OpenWindow(UINameConst.NewEventUI, UIWindowType.Normal) is not null;
    }

    protected override void PrivateAwake()
    {
        BindClick(Window + "BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick(Window + "UI_UP/AgreeButton", () =>
        {
            WebLink.Open(link);
            CloseWindowWithinUIMgr();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var news = NewEventModel.Instance;
        if (news.Data is not { } data)
            return;
        if (news.GetImageTexture2D() is { } picture)
            GetItem<Image>(Window + "BGGroup/Normal/BG02/BG").Sprite = picture;
        var typed = GetItem<Label>(Window + "UI_TEXT/Text1");
        var free = GetItem<Label>(Window + "UI_TEXT/Text2");
        // Just one of the two labels is visible: the server's own words for a customized message,
        // a fixed text for the other types.
        free.Node.Active = data.MsgType == Announcement.Types.MsgType.Customize;
        typed.Node.Active = !free.Node.Active;
        free.Text = news.GetCustomizeMsg();
        typed.Key = data.MsgType switch
        {
            Announcement.Types.MsgType.NewRestaurant => "UI_game_announcement_new_map_msg",
            Announcement.Types.MsgType.NewEvent => "UI_game_announcement_new_event_msg",
            Announcement.Types.MsgType.NewFeature => "UI_game_announcement_new_feature_msg",
            _ => "",
        };
        // Without a link of its own the announcement leads to the update address. If the result
        // cannot be parsed as a link, the button just says OK.
        link = data.Link.Length > 0 ? data.Link : ConfigurationController.Instance.UPDATE_URL;
        GetItem<Label>(Window + "UI_UP/AgreeButton/Label").Key = WebLink.Parse(link) is null
            ? "UI_button_ok"
            : "UI_guide_mail_link";
    }

    /// <summary>
    /// In milliseconds, to which NewEventModel adds the announcement's CdSeconds times 1000: with
    /// 60 it is due again 60,000 later.
    /// </summary>
    protected override void OnCloseWindow(bool destroy) =>
        NewEventModel.Instance.LastPopWindowTime = (long)APIManager.Instance.GetServerTime();
}
