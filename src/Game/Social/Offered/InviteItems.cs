/*
 * Two invitation items bound to FBModel: one sends, one asks.
 */
namespace Game.Social;

public sealed class InviteSendItem() : InviteItem(FBModel.Instance, sends: true);

public sealed class InviteAskItem() : InviteItem(FBModel.Instance, sends: false);
