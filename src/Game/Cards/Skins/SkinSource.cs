using Engine;
using Engine.Drawing;
using Game.Config.General;

namespace Game.Cards.Skins;

/// <summary>Where the pictures of skins come from. All ship with the game, so what is missing cannot be fetched.</summary>
public class SkinSource
{
    public virtual bool Has(CardSkin skin) => Resources.Has<Sprite>(skin.ResId);

    /// <summary>Calls back once, with whether the pictures have arrived.</summary>
    public virtual void Fetch(CardSkin skin, Action<bool> done) => done(false);
}
