/*
 * Turns a scene into the label under which APTUtils records its loading time.
 */
namespace Game.Frame;

/// <summary>The scene or state that was loading while a time was measured.</summary>
public sealed record Annotation(Annotation.State state, Annotation.CutScene cutscene = Annotation.CutScene.Invalid)
{
    public enum State
    {
        Invalid,
        Launch,
        Loading,
        Login,
        Home,
        Cardpass,
        Seasonmap,
        Mapectype,
    }

    public enum CutScene
    {
        Invalid,
        Loadres,
    }

    /// <summary>
    /// A scene without a case, such as Chapter, gives Invalid, and SceneFsm.Switch then starts no
    /// measurement; Home and HomeQZ7 share one label.
    /// </summary>
    public static Annotation Of(SceneType scene) =>
        new(
            scene switch
            {
                SceneType.Loading => State.Loading,
                SceneType.Login => State.Login,
                SceneType.Home or SceneType.HomeQZ7 => State.Home,
                SceneType.CardPass => State.Cardpass,
                SceneType.SeasonMap or SceneType.SeasonMap60002 => State.Seasonmap,
                SceneType.MapEctype or SceneType.MapEctype70002 => State.Mapectype,
                _ => State.Invalid,
            }
        );

    /// <summary>
    /// APTUtils records this text as the name, so renaming a member changes what is recorded. A
    /// cutscene, when set, hides the state.
    /// </summary>
    public override string ToString() => cutscene == CutScene.Invalid ? state.ToString() : cutscene.ToString();
}
