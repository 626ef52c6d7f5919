namespace Sdk.Core;

/// <summary>Flags that one screen leaves for a later one. They are not saved.</summary>
public sealed partial class GameStaticMemberManager : Manager<GameStaticMemberManager>
{
    /// <summary>The player left a lost hotel level to try it again: the home screen opens it.</summary>
    public bool IsRetryUINow { get; set; }

    /// <summary>The player left a lost hotel level to upgrade: the home screen opens the upgrades.</summary>
    public bool IsFailUpgrade { get; set; }

    /// <summary>Set to 0 when a hotel level begins. Nothing in the game counts or reads it.</summary>
    public int SecondChanceBoostTime { get; set; }
}
