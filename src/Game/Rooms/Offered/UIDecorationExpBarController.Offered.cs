using Engine;
using Engine.Animation;
using Game.UI;

namespace Game.Rooms.Decorating;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIDecorationExpBarController
{
    private const string ChestOpens = "UIDecorationMainSelectUI_ReceiveAward01";

    public GameObject IconPoint => GetItem("Root/LevelLabel/Icon");

    /// <summary>Returns its length in seconds.</summary>
    public float PlayChestOpenAnimation()
    {
        var motion = Node.GetOrAdd<Animator>();
        motion.Play(ChestOpens);
        CurrencyUtils.Show(TopCurrencyType.None, playAnimation: false);
        return motion.Length(ChestOpens);
    }

    public GameObject PopupNode => GetItem("Root/Reward/PopupNode");
}
