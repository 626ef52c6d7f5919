using Engine;

namespace Sdk.Storage;

/// <summary>The log's warnings when a saved list or dictionary loses elements or changes its order.</summary>
internal static class StorageWarning
{
    private const string NoFault = " (a reminder for programmers, nothing is wrong)";

    public static void Deleted(int count)
    {
        if (count > 0)
            Log.Info(
                "You are deleting some of the contents of the storage, please double check if you really want to do this"
                    + NoFault
            );
    }

    public static void Reordered(int count)
    {
        if (count > 1)
            Log.Info(
                "You are changing some structures of the storage, please double check if you really want to do this" + NoFault
            );
    }
}
