/*
 * Finds the account window's buttons, labels and badges by path. Nothing is cached, so each read
 * searches again, and AppleLoginController calls FindChildren before its first read.
 */
using Engine.UI;
using Game.Common;

namespace Game.Account;

/// <summary>The nodes of the window that connects accounts.</summary>
public sealed partial class AppleLoginView : CodeGenView
{
    public const string AssetPath4UIWindow = "Osk3UI/AppleLogin/AppleLogin";

    public Button closeButton => transform.Find<Button>("Root/TitleGroup/close")!;

    public Button FBButtonButton => transform.Find<Button>("Root/ButtonGroup/FBButton")!;

    /// <summary>
    /// Searched from the button's node, so moving the button within the window means changing only
    /// the button's own path.
    /// </summary>
    public Label __BurronText_BlueText => FBButtonButton.Node.Find<Label>("Image/__BurronText_Blue")!;

    public Image __FBAwardBGImage => FBButtonButton.Node.Find<Image>("Image/__FBAwardBG")!;

    public Button AppleButtonButton => transform.Find<Button>("Root/ButtonGroup/AppleButton")!;

    public Label __BurronText_BlackText => AppleButtonButton.Node.Find<Label>("Image/__BurronText_Black")!;

    public Image __AppleAwardBGImage => AppleButtonButton.Node.Find<Image>("Image/__AppleAwardBG")!;
}
