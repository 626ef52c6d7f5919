namespace Game.Cards.Level;

/// <summary>The small windows of a level, by the names of their nodes.</summary>
internal enum ShowTipsUIType
{
    CloseAll,
    MenuTip,
    PassExitTip,
    WinSettleTip,
    LoseSettleTip,
    CardFaildTip,
}
