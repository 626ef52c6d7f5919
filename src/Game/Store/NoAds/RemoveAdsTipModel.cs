using Engine.Data;
using Game.Cards.Rules;
using Game.Config.Global;
using Game.Homecoming;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// Decides when the player is told, on coming home, that she can buy the game without adverts: every few levels, and later less
/// often.
/// </summary>
public sealed class RemoveAdsTipModel : Singletion<RemoveAdsTipModel>
{
    public const string PREFKEY_CountShowNotice = "removeAds_CountShowRemoveAdsTip";
    public const string PREFKEY_LastLevelShowNotice = "removeAds_LastLevelShowRemoveAdsTip";

    /// <summary>True when tip and button may be shown.</summary>
    public static bool IsOffered =>
        CardPassModle.LevelsWon >= Rule.AdwindowFirstpopout
        && StoreRemoveAdsModel.Instance.Row is not null
        && StoreRemoveAdsModel.Instance.CanRemoveAd();

    private static CardGlobalConfig Rule => QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList[0];

    private static int Shown => Preferences.GetInt(PREFKEY_CountShowNotice);

    public bool TryShowTip() =>
        CheckOpenNoticeConditionReason() is { } reason && WorldCheckModel.Instance.OpenAfterWinnings(() => Show(reason));

    /// <summary>Why it is time for a tip; null when it is not.</summary>
    public string? CheckOpenNoticeConditionReason()
    {
        if (!IsOffered)
            return null;
        if (!Preferences.HasKey(PREFKEY_LastLevelShowNotice))
            return "first_popup";
        var interval = Shown > Rule.AdwindowEnoughpopout ? Rule.AdwindowLesspopout : Rule.AdwindowProactivepopput;
        return CardPassModle.LevelsWon >= Preferences.GetInt(PREFKEY_LastLevelShowNotice) + interval ? $"+{interval}" : null;
    }

    public void Debug_ShowTip() => Show("debug");

    /// <summary>A tip that is due counts as seen.</summary>
    public void SkipTip()
    {
        if (IsOffered)
            SaveInfo();
    }

    private static bool Show(string reason)
    {
        if (!UIRemoveAdsTipController.Show(reason))
            return false;
        SaveInfo();
        return true;
    }

    private static void SaveInfo()
    {
        Preferences.SetInt(PREFKEY_CountShowNotice, Shown + 1);
        Preferences.SetInt(PREFKEY_LastLevelShowNotice, CardPassModle.LevelsWon);
        Preferences.Save();
    }
}
