namespace Game.Frame;

/// <summary>Test groups: players on whom something new is tried.</summary>
public static class ABTestKeys
{
    public const string HOME_RV = "abprojectqz7homeRV_B";
    public const string HOME_NODE_COST = "1.0.8HomeCost_B";
    public const string CARD_PASS_LEVEL = "CardPass_B";
    public const string USER_GROUP_ADREWARD = "AdReward_B";
}
