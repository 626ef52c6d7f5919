namespace Game.Ads;

/// <summary>Choices that are made once for each player and then kept. The names are keys in the save.</summary>
public enum EnumUserGroupModule
{
    AdTask = 1,
    Xmas2020,
    Valentine2021,
    Recall,
    PrivilegeCard,
    SpecialOffer,
    Sakura,
}

/// <summary>What to do with such a choice: only read it, keep it, or make it anew.</summary>
public enum EnumUserGroupOperate
{
    None,
    Init,
    Update,
}
