namespace Game.Social;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed class InviteSendItem() : InviteItem(FBModel.Instance, sends: true);

public sealed class InviteAskItem() : InviteItem(FBModel.Instance, sends: false);
