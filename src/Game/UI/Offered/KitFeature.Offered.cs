/*
 * Registers samples with the given Sockets, each a name and a lambda that opens one window with
 * fixed content. The lambdas are static, so they capture nothing and look up the managers only
 * when they run.
 */
using Game.Frame;

namespace Game.UI;

public sealed partial class KitFeature
{
    /// <summary>The windows that only partners and the developer menu open.</summary>
    private static void Offered(Sockets game)
    {
        game.Sample(UINameConst.UIMsgBox, static () => UIManager.Instance.OpenWindow(
                UINameConst.UIMsgBox,
                new PopupInfo
                {
                    content = UIMsgBoxController.UI_POPUP_EXIT_Content,
                    txtOk = UIMsgBoxController.UI_POPUP_EXIT_BUTTON_Exit,
                    okLeaves = true,
                    showCancel = true,
                }
            ));
        // A title is given here because only the box with a picture shows one.
        game.Sample(UINameConst.UIMsgBoxWithTexture, static () => UIMsgBoxWithTextureController.Popup(
                new PopupInfo
                {
                    title = UIMsgBoxController.UI_HOME_LACKCOINS_Title,
                    content = UIMsgBoxController.UI_HOME_LACKCOINS_Content,
                    txtOk = UIMsgBoxController.UI_HOME_LACKCOINS_BUTTON_StartLevel,
                }
            ));
        // The suffix keeps this name apart from the sample above, which has the plain window name.
        game.Sample(UINameConst.UIMsgBoxWithTexture + " lack", static () =>
            UIInterface.Instance.ShowLackResMsgBox(ResourceId.Diamond, null)
        );
        // The text is handed over after opening, and is skipped when no window comes back.
        game.Sample(UIPublicTextFlyController.Path, static () =>
            UIManager.Instance.OpenWindow<UIPublicTextFlyController>(UIWindowType.Fixed)?._OnPopup("UI_SuccessfulPurchase")
        );
        game.Sample(UINameConst.UIFragmentCollectBubble, static () =>
            UIManager.Instance.OpenWindow(UINameConst.UIFragmentCollectBubble)
        );
    }
}
