/*
 * Gives letter windows named access to the nodes of the letter's layout, by paths that start at
 * the view's transform. LetterWindow calls FindChildren with its own node first, and then reads
 * and fills the nodes through these properties. Nothing is stored here: each access searches the
 * tree again, so a renamed or moved node shows up only when its property is used.
 */
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>The nodes of a letter, for all windows that show one.</summary>
public sealed partial class MailView : CodeGenView
{
    private const string Paper = "Floor/Image/Mail_content/BG/";
    /// <summary>
    /// Builds on Paper, so a change to that path moves the title, texts, rewards and buttons along
    /// with the picture.
    /// </summary>
    private const string Show = Paper + "ShowGroup/";

    public GameObject __DecorateGroupTransform => transform.Find(Paper + "__DecorateGroup")!;

    public Image __ActivityImageImage => __DecorateGroupTransform.Find<Image>("__ActivityImage")!;

    public GameObject __LoadingTransform => __DecorateGroupTransform.Find("__Loading")!;

    public Label __TitleTextText => transform.Find<Label>(Show + "__TitleText")!;

    public GameObject __ContainBounsGroupTransform => transform.Find(Show + "__ContainBounsGroup")!;

    /// <summary>
    /// The text of a letter with rewards goes here; the reward cells have a scroll view of their
    /// own in the same group.
    /// </summary>
    public GameObject ContainBounsScrollViewScrollRectContent =>
        __ContainBounsGroupTransform.Find("Content/ContainBounsScrollView/Viewport/Content")!;

    public GameObject BonusScrollViewScrollRectContent => __ContainBounsGroupTransform.Find("BonusScrollView/Viewport/Content")!;

    public GameObject __PureTextGroupTransform => transform.Find(Show + "__PureTextGroup")!;

    public GameObject PureTextScrollViewScrollRectContent =>
        __PureTextGroupTransform.Find("Content/PureTextScrollView/Viewport/Content")!;

    public Button ButtonButton => transform.Find<Button>(Show + "Button")!;

    public Button GotoButtonButton => transform.Find<Button>(Show + "GotoButton")!;

    public Label __RemainingTimeTextMesh => transform.Find<Label>(Show + "__RemainingTime")!;
}
