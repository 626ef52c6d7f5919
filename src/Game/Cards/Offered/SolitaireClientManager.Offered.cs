using Game.Frame;

namespace Game.Cards.Level;

public sealed partial class SolitaireClientManager
{
    /// <summary>Into the next level through the loading screen, at the lowest stake.</summary>
    public void BeforeEnterCardPass() => SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.CardPass);
}
