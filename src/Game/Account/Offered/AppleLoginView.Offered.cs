/*
 * Gives the window's controls a second set of names, which return the bare nodes instead of the
 * typed controls. Nothing is stored here: each property asks its control for the node at the
 * moment of the call, so the controls must be bound before the first use.
 */
using Engine;

namespace Game.Account;

public sealed partial class AppleLoginView
{
    /// <summary>The same window as a plain tree.</summary>
    public const string AssetPath = "UI/HotelUI/AppleLogin";

    public GameObject closeTransform => closeButton.Node;

    public GameObject AppleButtonTransform => AppleButtonButton.Node;

    public GameObject FBButtonTransform => FBButtonButton.Node;

    public GameObject __BurronText_BlackTransform => __BurronText_BlackText.Node;

    /// <summary>
    /// The Rect names lead to the same node as the plain ones.
    /// </summary>
    public GameObject __BurronText_BlackRectTransform => __BurronText_BlackTransform;

    public GameObject __AppleAwardBGTransform => __AppleAwardBGImage.Node;

    public GameObject __AppleAwardBGRectTransform => __AppleAwardBGTransform;

    public GameObject __BurronText_BlueTransform => __BurronText_BlueText.Node;

    public GameObject __BurronText_BlueRectTransform => __BurronText_BlueTransform;

    public GameObject __FBAwardBGTransform => __FBAwardBGImage.Node;

    public GameObject __FBAwardBGRectTransform => __FBAwardBGTransform;
}
