using Game.Config;
using Game.Frame;
using Game.Wallet;
using Sdk.Core;

namespace Game.Cards.Level;

/// <summary>Makes the card game ready at the start, and remembers whether the last level moved the player on.</summary>
public sealed partial class SolitaireClientManager : Singletion<SolitaireClientManager>
{
    /// <summary>Whether the level that was played last was won, and moved the player on along the main map.</summary>
    public bool IsPassLevel { get; set; }

    /// <summary>Whether the player has just come home from such a win.</summary>
    public static bool HasJustWon => SceneFsm.mInstance.GetPreSceneType() == SceneType.CardPass && Instance.IsPassLevel;

    /// <summary>
    /// Opens the wallet, and redeems a win that the last run left unredeemed. Tables and save must be loaded; can be called
    /// again.
    /// </summary>
    public void InitConfigPre()
    {
        CardPassGlobalModle.InitSpriteAtlasConfigPre();
        CardPlayerModle.Instance.Init();
        WonLevel.Redeem();
    }
}
