using Game.Frame;
using Sdk.Network;

namespace Game.App;

/// <summary>Prepares the accounts, for a program without a login scene.</summary>
public sealed class AccountSubSystem : SubSystem, IInitable
{
    public void Init() => AccountManager.Instance.Init();

    public void Release() { }
}
