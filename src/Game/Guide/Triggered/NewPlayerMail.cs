/*
 * Shows a letter in a window and reports the lesson as complete once the window has closed.
 * OnOpenWindow makes the letter from the lesson's row and hands it to ResetUI, which can also lay
 * out other letters, with rewards, a link or a picture that is downloaded. The button, the link
 * button and the back key all end in OnOk, which plays the closing tween, closes the window and
 * only then dispatches the event.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Network;

namespace Game.Guide;

/// <summary>The pelican's letter to a new player, on the mailbox's paper. Closing it completes its lesson.</summary>
public sealed class NewPlayerMail : UIWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/Mail";

    private readonly MailView view = new();
    /// <summary>
    /// Never null, because StopLoading reads it before the first letter is laid out.
    /// </summary>
    private Mail mail = new();
    private Tween? rustle;
    /// <summary>
    /// Set by the first OnOk. Taps during the closing tween would otherwise close the window and
    /// send the event again.
    /// </summary>
    private bool isLeaving;

    /// <summary>Lays out any letter.</summary>
    public void ResetUI(Mail letter)
    {
        // Must run before the letter is replaced, since the download is cancelled by the old
        // letter's address.
        StopLoading();
        mail = letter;
        var hasRewards = mail.Rewards.Count > 0;
        (view.__ContainBounsGroupTransform.Active, view.__PureTextGroupTransform.Active) = (hasRewards, !hasRewards);
        view.__RemainingTimeTextMesh.Node.Active = false;
        view.__TitleTextText.Text = mail.MailInfo?.Title ?? "";
        (hasRewards ? view.ContainBounsScrollViewScrollRectContent : view.PureTextScrollViewScrollRectContent).Find<Label>("ContentText")!.Text = mail.MailInfo?.Message ?? "";
        (view.ButtonButton.Node.Active, view.GotoButtonButton.Node.Active) = (mail.Link.Length == 0, mail.Link.Length > 0);
        (view.__DecorateGroupTransform.Active, view.__ActivityImageImage.Node.Active, view.__LoadingTransform.Active) = (mail.ImgUrl.Length > 0, false, true);
        // Asked for after the picture has been hidden, so that an answer that comes at once is not
        // undone.
        if (mail.ImgUrl.Length > 0) NetworkFileIOManager.Instance.GetFileBytesWithUrl(mail.ImgUrl, ShowPicture);
        // Clears the cells of the letter before, as ResetUI may run more than once.
        view.BonusScrollViewScrollRectContent.DestroyChildren();
        // Rewards with a negative id get no cell.
        foreach (var reward in mail.Rewards.Where(static reward => (int)reward.RewardId >= 0))
        {
            var cell = GameObject.Instantiate(Resources.Load<GameObject>("UI/CardPassMapUI/TipPrefabs/MailCell")!, view.BonusScrollViewScrollRectContent);
            cell.Find<Label>("Number")!.Text = CommonUtils.GetItemText((int)reward.RewardId, (int)reward.RewardValue);
            cell.Find<Image>("Icon")!.Sprite = UserData.GetResourceIcon((int)reward.RewardId);
        }
    }

    public override bool OnBackKey()
    {
        OnOk();
        return true;
    }

    protected override void PrivateAwake()
    {
        view.FindChildren(Node);
        view.ButtonButton.OnClick(OnOk);
        view.GotoButtonButton.OnClick(OnGoTo);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        rustle = Tweens.Delay(0.8f, static () => AudioManager.Instance.PlaySound("Solitair_MailOpen"), Node);
        GetItem<Animator>("Floor").Play("OpenMail");
        // Without a row as the first argument the letter opens with an empty message.
        var message = objs is [GuideConfig row, ..] ? Label.Translate(row.TextContent) : "";
        ResetUI(new Mail { MailInfo = new() { Title = Label.Translate("&key.UI_Guide_MailTitle"), Message = message } });
    }

    protected override void OnCloseWindow(bool destroy) => StopLoading();

    private void StopLoading()
    {
        if (mail.ImgUrl.Length > 0) NetworkFileIOManager.Instance.RemoveGetFileBytesResponse(mail.ImgUrl, ShowPicture);
    }

    private void ShowPicture(bool success, byte[] bytes, int statusCode)
    {
        if (!success || Texture2DFactory.Instance.CreateTexture(mail.ImgUrl, bytes) is not { } picture) return;
        (view.__ActivityImageImage.Sprite, view.__ActivityImageImage.Node.Active, view.__LoadingTransform.Active) = (picture, true, false);
    }

    private void OnGoTo()
    {
        if (isLeaving) return;
        // Only absolute http and https links are opened; with any other the button just closes the
        // letter.
        if (Uri.TryCreate(mail.Link, UriKind.Absolute, out var link) && link.Scheme is "http" or "https") Host.Device.OpenUrl(link.AbsoluteUri);
        OnOk();
    }

    private void OnOk()
    {
        if (isLeaving) return;
        isLeaving = true;
        // A letter closed within 0.8 seconds makes no opening sound.
        rustle?.Kill();
        // Being offline only brings up a notice; the letter still closes and the lesson completes.
        if (!APIManager.Instance.HasNetwork)
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = Label.Translate("&key.UI_store_common_offlineerr_text"), HasCloseButton = false });
        // Built now, while the button is still there to give its name; the callback runs after the
        // window has closed.
        var done = new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.ClickGOName, view.ButtonButton.Node.Name);
        GetItem<Animator>("Floor").Stop();
        CommonUtils.TweenClose(GetItem("Floor"), () => Close(() => EventDispatcher.Instance.DispatchEventImmediately(done)), tweenAlpha: true);
    }
}
