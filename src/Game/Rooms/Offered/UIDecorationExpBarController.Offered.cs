/*
 * Offers the bar's icon and popup node to other code, and plays the opening of its chest.
 */
using Engine;
using Engine.Animation;
using Game.UI;

namespace Game.Rooms.Decorating;

public sealed partial class UIDecorationExpBarController
{
    private const string ChestOpens = "UIDecorationMainSelectUI_ReceiveAward01";

    public GameObject IconPoint => GetItem("Root/LevelLabel/Icon");

    /// <summary>Returns its length in seconds.</summary>
    public float PlayChestOpenAnimation()
    {
        // Reuses the node's animator on later calls.
        var motion = Node.GetOrAdd<Animator>();
        motion.Play(ChestOpens);
        CurrencyUtils.Show(TopCurrencyType.None, playAnimation: false);
        // The motion has only begun by now, so the caller must wait this long itself.
        return motion.Length(ChestOpens);
    }

    public GameObject PopupNode => GetItem("Root/Reward/PopupNode");
}
