using Game.Frame;
using Sdk.Network;

namespace Game.App;

/// <summary>Readies the accounts, for a program that has no login scene to do it.</summary>
public sealed class AccountSubSystem : SubSystem, IInitable
{
    public void Init() => AccountManager.Instance.Init();

    public void Release() { }
}
