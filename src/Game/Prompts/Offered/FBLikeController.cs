using Game.Frame;
using Game.Social;
using Game.UI;
using Game.Wallet;
using Sdk.Core;

namespace Game.Prompts;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>The card game's own like; only its button opens it.</summary>
[WindowPath(Path)]
public sealed class FBLikeController : LikeUsWindow
{
    public const string Path = "CardLoginUI/Prefabs/FBLike";

    protected override string Root => "FBLoginFirst";

    protected override string Buttons => "FBLoginFirst";

    protected override string Page => ConfigurationController.Instance.CardLikeUsURL;

    protected override FriendsService Model => FBModel.Instance;

    protected override WaitingManager Waiting => WaitingCtrl.Instance;

    protected override SolitaireBIManager.ItemChangeReasonArgs Reason => new(ItemChangeReason.BindFacebook, "FBLikeUsReward");

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        OpenSound = "Solitaire_Pop01";
    }

    protected override void Fly(int coins) => Gifts.ShowerCoins(coins);

    protected override void OnShown() => FBModel.Instance.RecordLikeUsPopToday();

    protected override void OnLater()
    {
        FBModel.Instance.IsClickedLikeUsLater = true;
        FBModel.Instance.MainUiButtonIndex = 1;
        EventDispatcher.Announce(EventEnum.CardPass_FaceBookBindSuccess);
    }
}
