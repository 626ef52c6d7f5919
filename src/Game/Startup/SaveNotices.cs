using Engine;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Sdk.Core;

namespace Game.Startup;

/// <summary>Tells the player what happened to her saved game: a reset, a copy that stood in, a disk that takes nothing.</summary>
public sealed class SaveNotices : Component
{
    // Kept until she has answered: a change of scene may sweep the window away unread.
    private SaveNews? unread;

    // Not over the title picture, not behind the curtain or a lesson, and never in the place of another question.
    private static bool CanTell =>
        SceneFsm.mInstance.GetCurrSceneType() is not (SceneType.Login or SceneType.Loading)
        && !CommonCutSceneCtrl.Instance.IsInCutScene()
        && !QZ7GameGuideManager.Instance.CheckGuideIsRunning()
        && !UIManager.Instance.IsWindowOpen(WindowClasses.PathOf<NoticeController>());

    protected override void Update(float dt)
    {
        // News are taken no sooner than they can be told: the sign-in may still bring a lost save back.
        if (unread is null && !PlayerFolder.HasNews || !CanTell)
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
