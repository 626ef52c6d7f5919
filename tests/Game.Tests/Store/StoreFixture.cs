/*
 * Gives each test a game that has started in a new temporary folder, and short names for the
 * singletons that the tests share. The constructor starts the buyer, Kill replaces her with
 * another on the same folder, and Dispose removes everything again.
 */
using Engine;
using Game.Config;
using Game.Config.PlayerGroups;
using Game.Store;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tests.Store;

/// <summary>A buyer whose game has started, and who can start it again.</summary>
public abstract class StoreFixture : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;

    protected StoreFixture() => Start(Line.Good);

    protected Buyer Buyer { get; private set; } = null!;

    protected static StoreModel Model => StoreModel.Instance;

    protected static ClientUserGroupModel Groups => ClientUserGroupModel.Instance;

    protected static ClientUserGroupConfigManager Tables => ClientUserGroupConfigManager.Instance;

    protected static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    protected static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    protected static int Owned(int item) => CardPlayerModelEx.GetItemCount(item);

    public void Dispose()
    {
        // The buyer goes first and the folder is let go before it is deleted. The config files are
        // loaded again at the end, because tests change the tables in memory and the next test
        // would find those changes.
        Buyer.Dispose();
        PlayerFolder.Open(null);
        Directory.Delete(folder, true);
        ConfigFiles.Load();
        GC.SuppressFinalize(this);
    }

    /// <summary>The program ends without saving anything more.</summary>
    protected void Kill(Line then = Line.Good)
    {
        // The old buyer has to be gone before a new one opens the same folder. What was saved
        // there is all that the next start finds.
        Buyer.Dispose();
        Start(then);
    }

    private void Start(Line line)
    {
        Buyer = new Buyer(folder, line);
        // Lets the start finish before a test reads or changes anything.
        Buyer.Run(3);
    }
}
