/*
 * Gives further names to nodes and components that the letter's view already holds, and stores
 * nothing itself. Each property is worked out anew at every read, either from a component to its
 * node or from a node up to its parents. The names ending in RectTransform return the same node as
 * those ending in Transform.
 */
using Engine;
using Engine.UI;

namespace Game.UI;

public sealed partial class MailView
{
    public const string AssetPath4UIWindow = UINameConst.Mail;

    /// <summary>The same letter as a plain tree.</summary>
    public const string AssetPath = "UI/Common/Mail";

    public GameObject __DecorateGroupRectTransform => __DecorateGroupTransform;

    public GameObject __ActivityImageTransform => __ActivityImageImage.Node;

    public GameObject __ActivityImageRectTransform => __ActivityImageTransform;

    public GameObject __LoadingRectTransform => __LoadingTransform;

    /// <summary>
    /// Looked up on the node at each read, and null when that has no Image.
    /// </summary>
    public Image? __LoadingImage => __LoadingTransform.Get<Image>();

    public GameObject __TitleTextTransform => __TitleTextText.Node;

    public GameObject __TitleTextRectTransform => __TitleTextTransform;

    public GameObject __ContainBounsGroupRectTransform => __ContainBounsGroupTransform;

    public GameObject __PureTextGroupRectTransform => __PureTextGroupTransform;

    public GameObject __RemainingTimeTransform => __RemainingTimeTextMesh.Node;

    public GameObject __RemainingTimeRectTransform => __RemainingTimeTransform;

    /// <summary>
    /// Found by climbing: the content's parent is the viewport, and the viewport's parent is the
    /// scroll view. A node put between them in the tree would shift both answers without an error
    /// here.
    /// </summary>
    public GameObject ContainBounsScrollViewScrollRectViewport => ContainBounsScrollViewScrollRectContent.Parent!;

    public GameObject ContainBounsScrollViewTransform => ContainBounsScrollViewScrollRectViewport.Parent!;

    public ScrollView? ContainBounsScrollViewScrollRect => ContainBounsScrollViewTransform.Get<ScrollView>();

    public GameObject BonusScrollViewScrollRectViewport => BonusScrollViewScrollRectContent.Parent!;

    public GameObject BonusScrollViewTransform => BonusScrollViewScrollRectViewport.Parent!;

    public ScrollView? BonusScrollViewScrollRect => BonusScrollViewTransform.Get<ScrollView>();

    /// <summary>
    /// Climbs in the same way, so the text's content must stay exactly two levels below its
    /// ScrollView.
    /// </summary>
    public GameObject PureTextScrollViewScrollRectViewport => PureTextScrollViewScrollRectContent.Parent!;

    public GameObject PureTextScrollViewTransform => PureTextScrollViewScrollRectViewport.Parent!;

    public ScrollView? PureTextScrollViewScrollRect => PureTextScrollViewTransform.Get<ScrollView>();

    public GameObject ButtonTransform => ButtonButton.Node;

    public GameObject GotoButtonTransform => GotoButtonButton.Node;
}
