/*
 * Shows a hotel's name, logo and stars, and fades them in and out. SetData fills the tree from the
 * hotel's current reputation row, and the two animations then change only its visibility. The fade
 * works on root, while Node is switched off once root has faded out.
 */
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The name and the stars of the chosen hotel.</summary>
public sealed partial class RestaurantNameController : Component
{
    // Despite its file's name, this tree shows the hotel's name; the timed reward's is "RestaurantTimingRewardPanel".
    public const string AssetPath = WorldPiece.Folder + "RestaurantTimingRewardGenerator";

    private const float FadeSeconds = 0.35f;

    private GameObject root = null!;

    public static RestaurantNameController Create(GameObject parent) =>
        WorldPiece.Create<RestaurantNameController>(AssetPath, parent);

    public void SetData(HotelRestaurantModel restaurantData)
    {
        var row = HotelReputationModel.Instance.GetMapCurReputationConfig(restaurantData.StaticData.MapId);
        root.Find<Label>("Bottom/Text")!.Key = restaurantData.StaticData.MapName;
        if (row is null)
        {
            Node.Active = false;
            return;
        }
        root.Find<Image>("Bottom/LogoIcon")!.Sprite = HotelUtils.GetSprite(JournalController.JournalIconAtlas, row.HotelImage);
        // Sibling indexes start at 0: level 3 shows stars 0, 1 and 2.
        foreach (var star in root.Find("Middle/RanksContent")!.Children)
            star.Active = star.SiblingIndex < row.Level;
    }

    public void PlayAnimaIn()
    {
        Node.Active = true;
        Fade(1);
    }

    public void PlayAnimaOut() => Fade(0).OnComplete(() => Node.Active = false);

    protected override void Awake() => root = Node.Find("Root")!;

    private Tween Fade(float alpha)
    {
        // Stops the opposite fade, whose end could otherwise switch off a banner that is coming
        // in.
        root.KillTweens();
        return root.FadeTo(alpha, FadeSeconds);
    }
}
