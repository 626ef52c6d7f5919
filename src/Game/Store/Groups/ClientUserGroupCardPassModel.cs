/*
 * Hands the numbers of the player's group row to the card levels, with defaults where the group
 * has no row. InitUserGroupCardPass leaves two callbacks that look the row up at each call, so
 * they follow a change of group by themselves. The list of levels is pushed instead, so it is
 * chosen at once and again at each USER_GROUP_REFRESH.
 */
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config.PlayerGroups;
using Game.Frame;
using Sdk.Core;

namespace Game.Store;

/// <summary>How the player's group changes the card levels.</summary>
public sealed class ClientUserGroupCardPassModel : Singletion<ClientUserGroupCardPassModel>
{
    public float SceneCardCheat => Row?.SceneCardCheat ?? 0;

    public float SceneCardCheat2 => Row?.SceneCardCheat2 ?? 0;

    public float Recheat => Row?.Recheat ?? 0;

    public float Recheat2 => Row?.Recheat2 ?? 0;

    public int CheatBaseCount => Row?.CheatBaseCount ?? 0;

    public int CheatBaseCount2 => Row?.CheatBaseCount2 ?? 0;

    public int SettleUIShowType => Row?.SettleUIShowType ?? 1;

    public int CardPassParamUseType => Row?.CardPassParamUseType ?? 100;

    private static UserGroupCardPass? Row => ClientUserGroupModel.Instance.GetUserGroupCardPassConfig();

    public void InitUserGroupCardPass()
    {
        // The numbers without a 2 are for a level that was entered before.
        CardPassModle.Instance.GroupDeal = again =>
            again ? (Recheat, CheatBaseCount, SceneCardCheat) : (Recheat2, CheatBaseCount2, SceneCardCheat2);
        HavrestMgr.Instance.SettleUIShowType = () => SettleUIShowType;
        ChooseLevels(null);
        // Removing the listener first keeps it registered only once when this method runs again.
        EventDispatcher.Instance.RemoveEventListener(EventEnum.USER_GROUP_REFRESH, ChooseLevels);
        EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_REFRESH, ChooseLevels);
    }

    private void ChooseLevels(BaseEvent? refresh) => CardPassModle.Instance.RefreshCardPassDataList(CardPassParamUseType);
}
