using Engine;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Sdk.Core;

namespace Game.Startup;

/// <summary>
/// Tells the player what happened to her save: it was reset, an older copy is used, or the disk cannot be written.
/// </summary>
public sealed class SaveNotices : Component
{
    // Kept until the player has answered, because a change of scene may close the window.
    private SaveNews? unread;

    // Not over the title picture, the curtain, a lesson or another question.
    private static bool CanTell =>
        SceneFsm.mInstance.GetCurrSceneType() is not (SceneType.Login or SceneType.Loading)
        && !CommonCutSceneCtrl.Instance.IsInCutScene()
        && !QZ7GameGuideManager.Instance.CheckGuideIsRunning()
        && !UIManager.Instance.IsWindowOpen(WindowClasses.PathOf<NoticeController>());

    protected override void Update(float dt)
    {
        var hasNews = unread is not null || PlayerFolder.HasNews;
        // Read only when it can be shown, because the sign-in may still restore a lost save.
        if (!hasNews || !CanTell)
            return;
        if (unread is null && PlayerFolder.TryTakeNews(out var news))
            unread = news;
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = $"UI_save_{unread}",
                OKCallback = () => unread = null,
                HasCloseButton = false,
                IsLockSystemBack = true,
            }
        );
    }
}
