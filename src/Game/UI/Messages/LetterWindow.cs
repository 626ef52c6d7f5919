/*
 * Lays out a letter with its text, rewards, picture and one of two buttons, and leaves the
 * button's effect to the derived class through OnOk. ResetUI fills the nodes of the MailView from
 * the letter, and asks for the picture, which arrives later in ShowPicture. StopLoading withdraws
 * that request when another letter is laid out or the window closes. Derived windows call Unfold
 * to play the opening and Leave to close.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Protocol;
using Sdk.Network;

namespace Game.UI;

/// <summary>A letter on its paper. The derived window says what its button does.</summary>
public abstract class LetterWindow : UIWindow
{
    private const int LongestName = 30;

    /// <summary>
    /// Starts as an empty letter, so that StopLoading has something to read before the first
    /// ResetUI.
    /// </summary>
    private Mail mail = new();
    private Tween? rustle;

    protected MailView view { get; } = new();

    /// <summary>Lays out any letter.</summary>
    public void ResetUI(Mail letter)
    {
        // Must come before the new letter is stored, because it withdraws the request by the old
        // letter's address. Otherwise the old picture could still arrive and be shown on the new
        // letter.
        StopLoading();
        mail = letter;
        var hasRewards = mail.Rewards.Count > 0;
        view.__ContainBounsGroupTransform.Active = hasRewards;
        view.__PureTextGroupTransform.Active = !hasRewards;
        view.__RemainingTimeTextMesh.Node.Active = false;
        view.__TitleTextText.Text = mail.MailInfo?.Title ?? "";
        Write(hasRewards ? view.ContainBounsScrollViewScrollRectContent : view.PureTextScrollViewScrollRectContent);
        // Only a link that WebLink can parse brings up the second button; the two are never shown
        // together.
        var leadsOn = WebLink.Parse(mail.Link) is not null;
        view.ButtonButton.Node.Active = !leadsOn;
        view.GotoButtonButton.Node.Active = leadsOn;
        view.GotoButtonButton.Node.Find<Label>("Label")!.Key = hasRewards ? "UI_button_claim" : "UI_guide_mail_link";
        view.__DecorateGroupTransform.Active = mail.ImgUrl.Length > 0;
        view.__ActivityImageImage.Node.Active = false;
        // Lies inside the decoration group, so it is seen only when the letter has a picture
        // address.
        view.__LoadingTransform.Active = true;
        if (mail.ImgUrl.Length > 0)
            NetworkFileIOManager.Instance.GetFileBytesWithUrl(mail.ImgUrl, ShowPicture);
        // The window may be filled again, and the cells of the previous letter would stay beside
        // the new ones.
        view.BonusScrollViewScrollRectContent.DestroyChildren();
        // Ids are sent unsigned. One that is negative as an item's id stands for no item.
        foreach (var reward in mail.Rewards.Where(static reward => (int)reward.RewardId >= 0))
        {
            var cell = GameObject.Instantiate(
                Resources.Load<GameObject>(CardPassResPathConfig.CardPassMailCellResName)!,
                view.BonusScrollViewScrollRectContent
            );
            cell.Find<Label>("Number")!.Text = Amount((int)reward.RewardId, (int)reward.RewardValue);
            cell.Find<Image>("Icon")!.Sprite = UserData.Instance.GetResourceIcon((int)reward.RewardId);
        }
    }

    // A short last line that is no sentence is a signature, and stands at the right.
    private void Write(GameObject paper)
    {
        var message = mail.MailInfo?.Message ?? "";
        var end = message.LastIndexOf('\n');
        var lastLine = message[(end + 1)..];
        // With "Hello\nYour team", end is 5 and the last line has 9 characters and no closing
        // mark, so it becomes the signature and "Hello" the text. "Hello\nBye!" stays whole.
        // Without a line break end is -1, and nothing is split off. The length test also keeps
        // lastLine[^1] from reading an empty line.
        var isSigned = end > 0 && lastLine.Length is > 0 and < LongestName && lastLine[^1] is not ('.' or '!' or '?');
        paper.Find<Label>("ContentText")!.Text = isSigned ? message[..end] : message;
        var signature = paper.Find<Label>("Signature")!;
        signature.Text = isSigned ? lastLine : "";
        signature.Node.Active = isSigned;
    }

    protected virtual string Amount(int itemId, int count) => CommonUtils.GetItemText(itemId, count);

    protected abstract void OnOk();

    protected override string Body => "Floor";

    protected override void PrivateAwake()
    {
        // The letter has a clip of its own for opening, but closes like other windows.
        PopsIn = false;
        view.FindChildren(Node);
        view.ButtonButton.OnClick(() =>
        {
            if (!IsClosing)
                OnOk();
        });
        view.GotoButtonButton.OnClick(OnGoTo);
    }

    protected void Unfold(bool rustles = true)
    {
        if (rustles)
            rustle = Tweens.Delay(0.8f, static () => AudioManager.Instance.PlaySound("Solitair_MailOpen"), Node);
        GetItem<Animator>("Floor").Play("OpenMail");
    }

    protected void Leave(Action? then = null)
    {
        if (IsClosing)
            return;
        // The sound waits 0.8 seconds, and would otherwise still play after a letter that is
        // closed sooner.
        rustle?.Kill();
        GetItem<Animator>("Floor").Stop();
        PopsIn = true;
        Close(then);
    }

    protected override void OnCloseWindow(bool destroy) => StopLoading();

    private void StopLoading()
    {
        // Address and method must be the same pair that ResetUI registered.
        if (mail.ImgUrl.Length > 0)
            NetworkFileIOManager.Instance.RemoveGetFileBytesResponse(mail.ImgUrl, ShowPicture);
    }

    private void ShowPicture(bool success, byte[] bytes, int statusCode)
    {
        if (!success)
            return;
        if (Texture2DFactory.Instance.CreateTexture(mail.ImgUrl, bytes) is not { } picture)
            return;
        view.__ActivityImageImage.Sprite = picture;
        view.__ActivityImageImage.Node.Active = true;
        view.__LoadingTransform.Active = false;
    }

    private void OnGoTo()
    {
        if (IsClosing)
            return;
        WebLink.Open(mail.Link);
        // Following the link also counts as pressing the ordinary button, so the derived action
        // runs for both.
        OnOk();
    }
}
