namespace Game.Ads;

/// <summary>What stays the same for a player once it was chosen for her. The names are keys in the save.</summary>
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
