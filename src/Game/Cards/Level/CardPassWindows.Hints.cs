/*
 * Counts the time without a move in WatchIdle and, when it is up, lets Beckon wiggle each card
 * that the level hints at.
 */
using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Config;

namespace Game.Cards.Level;

// Whoever waits for a while is shown what can be played.
public sealed partial class CardPassWindows
{
    private float idle, idleAfter = 6;

    private void RestartIdle() => idle = 0;

    private void WatchIdle(float dt)
    {
        if (!isDealt || level.State != LevelState.Playing || openTip is not null) return;
        idle += dt;
        if (idle < idleAfter) return;
        idle = 0;
        // The first wait is 6; later ones follow the configuration, but a value of 2 still gives
        // 3.
        idleAfter = Math.Max(QZ7Utils.GetGlobalConfigList()[0].SoftGuideTimer, 3);
        foreach (var card in level.Hints()) Beckon(card);
    }

    private void Beckon(Card card)
    {
        if (ViewOf(card).Node.Find("Body") is not { } body || body.HasTweens()) return;
        Tweens.Number(0, 1, 0.9f, share =>
        {
            // The swing is zero at both ends, so the card comes to rest upright.
            var swing = share >= 1 ? 0 : MathF.Sin(share * MathF.PI);
            body.Scale = new Vector2(1 + 0.07f * swing);
            body.Rotation = MathF.Sin(share * MathF.PI * 6) * 3.5f * swing;
        }, body).SetEase(Ease.Linear);
    }
}
