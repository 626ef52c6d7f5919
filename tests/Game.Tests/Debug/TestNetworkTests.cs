#if DEBUG
using Engine;
using Game.Debug;
using Game.Tests.Store;
using Sdk.Core;

namespace Game.Tests.Debug;

public sealed class TestNetworkTests : StoreFixture
{
    [Fact]
    public void TheTrialSignInNeedsTheDevelopersSecretAndCanBeRenewed()
    {
        var trial = TestNetwork.Instance;
        var lines = new List<string>();
        var player = Common.PlayerId;
        Assert.Throws<FormatException>(trial.Login);
        try
        {
            Environment.SetEnvironmentVariable(TestNetwork.SecretVariable, ConfigurationController.Instance.APIServerSecret);
            Log.Sink = (_, text) => lines.Add(text);
            trial.Login();
            Buyer.Run(1);
            trial.RefreshLogin();
            Buyer.Run(1);
        }
        finally
        {
            Environment.SetEnvironmentVariable(TestNetwork.SecretVariable, null);
        }
        Assert.Equal((2, player), (lines.Count(static line => line == "There is a save"), Common.PlayerId));
    }
}
#endif
