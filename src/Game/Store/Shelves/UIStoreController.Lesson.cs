/*
 * Runs the store's part of the lesson. OpenLesson waits for the cards, then starts the step that
 * points at the "more" card; when that step ends, the window's event handler calls OnDoOpenShop,
 * which taps the card and starts the last step.
 */
using Engine.Animation;
using Engine.UI;
using Game.Guide;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Store;

// The pelican shows how to open the store, and the card that brings more offers.
public partial class UIStoreController
{
    private const float LastStepAfter = 0.5f;

    internal static LessonTarget Lesson => new(GameGuideTypeEnum.GuideShop, static row => (QZ7GameGuideType)row.Id switch
            {
                GuideShop => CurrencyUtils.InsUi.GetCoinTransform(),
                OpenShop => Taught?.GetMoreBtn(),
                _ => Taught?.GetMiddleItemBtn(),
            });

    private static UIStoreController? Taught => Shown ?? UIStoreWindow.Opened;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private void OpenLesson(float after)
    {
        Tweens.Delay(
            after,
            () =>
            {
                // Checked after the delay, because the window may have closed or the "more" card
                // gone meanwhile.
                if (Taught != this || IsClosing || !more.Active || !Guides.CheckDoGuide(OpenShop, GuideShop))
                    return;
                // The "more" card is placed last, so the sheet jumps to its far end to bring it
                // into view.
                scroll.Normalised = Vector2.One;
                Guides.DoGuide(OpenShop);
            },
            Node
        );
    }

    private void OnDoOpenShop()
    {
        GetItem<Button>("ExpandButton", more).Tap();
        Tweens.Delay(
            LastStepAfter,
            () =>
            {
                if (!IsClosing)
                    Guides.DoGuide(EndShop);
            },
            Node
        );
    }
}
