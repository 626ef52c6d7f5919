namespace Game.Frame;

/// <summary>Groups of players on whom something is tried.</summary>
public static class ABTestKeys
{
    public const string HOME_RV = "abprojectqz7homeRV_B";
    public const string HOME_NODE_COST = "1.0.8HomeCost_B";
    public const string CARD_PASS_LEVEL = "CardPass_B";
    public const string USER_GROUP_ADREWARD = "AdReward_B";
}
