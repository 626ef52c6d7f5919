namespace Game.Cards.Level;

/// <summary>The small windows of a level, by the names of their nodes.</summary>
internal enum ShowTipsUIType
{
    /// <summary>None: the open one closes.</summary>
    CloseAll,
    MenuTip,
    PassExitTip,
    WinSettleTip,
    LoseSettleTip,
    CardFaildTip,
}
