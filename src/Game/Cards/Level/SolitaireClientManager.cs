using Game.Frame;
using Game.Wallet;
using Sdk.Core;

namespace Game.Cards.Level;

/// <summary>Makes the card game ready at the start of the game.</summary>
public sealed partial class SolitaireClientManager : Singletion<SolitaireClientManager>
{
    /// <summary>Whether the level that was played last was won on the main map.</summary>
    public bool IsPassLevel { get; set; }

    /// <summary>The player comes home from a level that moved them on.</summary>
    public static bool HasJustWon => SceneFsm.mInstance.GetPreSceneType() == SceneType.CardPass && Instance.IsPassLevel;

    /// <summary>
    /// Opens the wallet, and redeems a win that the last run could not. Tables and save must be loaded; can be called again.
    /// </summary>
    public void InitConfigPre()
    {
        CardPlayerModle.Instance.Init();
        WonLevel.Redeem();
    }
}
