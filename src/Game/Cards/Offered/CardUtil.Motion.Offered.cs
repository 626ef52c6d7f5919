/*
 * Builds tweens that move, turn, scale or shake one node, and starts animator clips, skeleton
 * animations and particles on it. A curved flight is first sampled into points by Sample, and
 * Follow then leads the node along them in world coordinates. Motions of several parts go through
 * Together, which starts the parts side by side in one sequence and hangs the callback on its end.
 * Motions that need a card's resting place or tilt ask RestOf. Several methods set the node's
 * place or angle at once, while the tween is being built, so build one only when it is to run.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Level;
using Game.Common;
using Game.UI;

namespace Game.Cards.Rules;

/// <summary>
/// Ready-made motions for a single node, as tweens, which <see cref="CardUtil"/> offers to tables, scripts, partners and the
/// developer menu. The cards on the table fly by CardFlight instead, which a tap can interrupt.
/// </summary>
public static class CardUtilMotion
{
    // In world units: how far a curve's control point lies beside the way, and how high a spinning card is thrown.
    private const float Aside = 6;
    private const float ThrowHeight = 4;
    /// <summary>
    /// Counts the points after the start, so a curved flight consists of ten straight pieces.
    /// </summary>
    private const int CurvePoints = 10;

    /// <summary>
    /// Extends the type itself, so callers write CardUtil.Bezier2 and so on, while the helpers
    /// below the block stay private to this class.
    /// </summary>
    extension(CardUtil)
    {
        // At t = 0.5 the result is a quarter start, half control and a quarter end, so the curve
        // gets only halfway to its control point: one that lies 6 units aside bends the flight by
        // 3.
        public static Vector2 Bezier2(Vector2 start, Vector2 control, Vector2 end, float t) =>
            Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t);

        // Blends two quadratic curves that share both middle points. The path leaves the start
        // towards the first and reaches the end from the second, touching neither in general.
        public static Vector2 Bezier3(Vector2 start, Vector2 first, Vector2 second, Vector2 end, float t) =>
            Vector2.Lerp(Bezier2(start, first, second, t), Bezier2(first, second, end, t), t);

        /// <summary>Points of the curve, without its start and with its end.</summary>
        public static Vector2[] Bezier2Path(Vector2 start, Vector2 control, Vector2 end, int pointCount) =>
            Sample(t => Bezier2(start, control, end, t), pointCount);

        // With a pointCount of 10, t runs 0.1, 0.2 and so on to 1. The start is missing, so a
        // caller that hands the points to Follow has to put it in front.
        public static Vector2[] Bezier3Path(Vector2 start, Vector2 first, Vector2 second, Vector2 end, int pointCount) =>
            Sample(t => Bezier3(start, first, second, end, t), pointCount);

        /// <summary>A flight between two places of the world that bows to the right.</summary>
        public static Tween SetBezier2Anim(GameObject node, Vector2 start, Vector2 end, float duration) =>
            Follow(
                node,
                [start, .. Bezier2Path(start, (start + end) / 2 + CommonUtils.RightOf(end - start) * Aside, end, CurvePoints)],
                duration
            );

        /// <summary>An S, first to the right. It is drawn towards the middle of the world.</summary>
        public static Tween SetBezier3Anim(GameObject node, Vector2 start, Vector2 end, float duration)
        {
            // The control points come from the sum of both places, so they depend on where in the
            // world the flight lies and not only on its length. Before the sideways shift, a
            // flight from x = 0 to 30 has them at 12 and 20, one from 30 to 60 at 36 and 60.
            var sum = start + end;
            var right = CommonUtils.RightOf(end - start) * Aside;
            return Follow(
                node,
                [start, .. Bezier3Path(start, sum * 2 / 5 + right, sum * 2 / 3 - right, end, CurvePoints)],
                duration
            );
        }

        // The tween only runs t from 0 to 1, and the curve gives the place for it. The ease is
        // linear because the arc already shapes the flight.
        public static Tween SetParabola(GameObject node, Vector2 start, Vector2 end, float height, float duration) =>
            Tweens
                .Number(0, 1, duration, t => node.WorldPosition = CommonUtils.Parabola(start, end, height, t), node)
                .SetEase(Ease.Linear);

        /// <summary>Throws a card onto a pile; it spins clockwise and lands upright.</summary>
        public static Sequence SetCardTrTurnParabola(
            GameObject card,
            Vector2 start,
            Vector2 end,
            int turnCount,
            float moveTimer,
            Action? callBack = null
        )
        {
            // A tilt of -30 gives a spin of 30 degrees, a tilt of 30 gives 330. Each turn after
            // the first adds 360, so -30 with a turnCount of 2 makes 390. A turnCount below 1
            // counts as 1.
            var tilt = RestOf(card).Angle;
            var spin = (tilt < 0 ? -tilt : 360 - tilt % 360) + 360 * (Math.Max(turnCount, 1) - 1);
            // Spin and flight share duration and linear ease, so they keep step and end together.
            // Completion sets the rotation to exactly 0, which also drops the full rounds that the
            // spin has piled up.
            return Together(
                card,
                callBack,
                SetParabola(card, start, end, ThrowHeight, moveTimer),
                card.RotateTo(card.Rotation - spin, moveTimer).SetEase(Ease.Linear).OnComplete(() => card.Rotation = 0)
            );
        }

        /// <summary>Brings a card back to where it rests.</summary>
        public static Sequence SetCardSendAnimation(GameObject card, Action? callBack = null) =>
            Together(card, callBack, card.MoveTo(RestOf(card).At, 0.5f), TurnTo(card, RestOf(card).Angle, 0.5f));

        // Both targets are relative to the card as it is now, so a repeat adds up: a scale of 1
        // becomes 1.2 and then 1.44.
        public static Sequence SetCardUpScaleAnimation(GameObject card, float upTimer, Action? callBack = null) =>
            Together(card, callBack, card.MoveBy(new Vector2(0, 50), upTimer), card.ScaleTo(card.Scale * 1.2f, upTimer));

        // The card tilts to -30 during the first 30 percent of the flight and straightens during
        // the other 70. With a flyTimer of 1 the second turn is inserted at 0.3 and lasts 0.7, so
        // it ends with the flight and does not delay the callback.
        public static Sequence SetJackPotFlyAnimation(
            GameObject card,
            Vector2 flyLocalPos,
            float flyTimer,
            Action? callBack = null
        ) =>
            Together(
                    card,
                    callBack,
                    card.MoveTo(flyLocalPos, flyTimer),
                    card.ScaleTo(card.Scale * 2, flyTimer),
                    TurnTo(card, -30, 0.3f * flyTimer)
                )
                .Insert(0.3f * flyTimer, card.RotateTo(0, 0.7f * flyTimer));

        public static Tween DOShakePosition(GameObject node, float strength, float duration) =>
            node.Shake(strength, duration, fades: false);

        public static Tween DOPunchScale(GameObject node, float punch, float duration) =>
            node.PunchScale(punch, duration, swings: 10);

        // Each axis is drawn on its own, so the places fill a square and not a circle: with a
        // randomValue of 3 a corner lies about 4.2 away.
        public static Vector2 GetRandomPos(Vector2 origion, float randomValue) =>
            origion
            + new Vector2(
                RandomCenter.Instance.GetFloatRange(-randomValue, randomValue),
                RandomCenter.Instance.GetFloatRange(-randomValue, randomValue)
            );

        public static void PlayAnimatorAnimation(GameObject? node, string aniName) => AnimatorOf(node)?.Play(aniName);

        /// <summary>Leaves the node switched off, in the clip's first pose.</summary>
        public static void PlayAnimatorToFristFrame(GameObject? node, string aniName)
        {
            // Without an enabled animator the node is left as it is, and is not switched off
            // either.
            if (AnimatorOf(node) is not { } animator)
                return;
            animator.Play(aniName);
            animator.Node.Active = false;
        }

        public static void PlayAnimatorByTigger(GameObject node, string tiggerParam) => AnimatorOf(node)?.Trigger(tiggerParam);

        // The node must carry a Character; unlike the animator methods, this one throws when there
        // is none.
        public static void PlaySkeletonGraphicAnimation(GameObject node, string animationName, bool loop) =>
            node.Get<Character>()!.Play(animationName, loop);

        public static void SetSkeletonGraphicEmptyAnimation(GameObject node, float mixDuration)
        {
            var character = node.Get<Character>()!;
            // Set before Stop, so that the new mix time is already in force when the animation
            // ends. It stays on the character afterwards.
            character.MixTime = mixDuration;
            character.Stop();
        }

        public static void PlayParticleSystem(GameObject node) => node.Get<Particles>()?.Restart();
    }

    /// <summary>
    /// A disabled animator counts as a missing one, so callers need a single null check for both.
    /// </summary>
    private static Animator? AnimatorOf(GameObject? node) =>
        node?.Get<Animator>() is { Enabled: true } animator ? animator : null;

    /// <summary>
    /// A node without CardNormal has no resting pose, so where it is now counts as one; sending it
    /// back then moves it nowhere.
    /// </summary>
    private static CardPose RestOf(GameObject card) => card.Get<CardNormal>()?.Pose ?? new CardPose(card.Position, card.Rotation);

    // The shorter way round.
    private static Tween TurnTo(GameObject card, float angle, float seconds)
    {
        // The remainder lies between -180 and 180. A card at 350 that shall turn to 0 is first set
        // to -10, which looks the same, and then turns by 10 degrees instead of 350.
        card.Rotation = angle + MathF.IEEERemainder(card.Rotation - angle, 360);
        return card.RotateTo(angle, seconds);
    }

    /// <summary>
    /// Counting from 1 to count makes the last t exactly 1, so the path ends on the curve's end.
    /// The cast keeps the division from being one of integers, which would give 0 for all points
    /// before the last.
    /// </summary>
    private static Vector2[] Sample(Func<float, Vector2> curve, int count) =>
        [.. Enumerable.Range(1, count).Select(i => curve((float)i / count))];

    /// <summary>
    /// Needs at least two points. The tweened number is a position in the array: 3.25 means a
    /// quarter of the way from points[3] to points[4]. Each piece thus takes an equal share of the
    /// number's run, however long it is.
    /// </summary>
    private static Tween Follow(GameObject node, Vector2[] points, float seconds)
    {
        node.WorldPosition = points[0];
        return Tweens.Number(
            0,
            points.Length - 1,
            seconds,
            at =>
            {
                // At the end of 11 points the number is 10, and points[i + 1] would lie outside
                // the array. Holding i at 9 makes the fraction 1, which gives the last point.
                var i = Math.Min((int)at, points.Length - 2);
                node.WorldPosition = Vector2.Lerp(points[i], points[i + 1], at - i);
            },
            node
        );
    }

    /// <summary>
    /// The callback hangs on the sequence and not on a part, so it waits for the longest motion.
    /// The sequence is returned so that a caller can insert more.
    /// </summary>
    private static Sequence Together(GameObject node, Action? then, params ReadOnlySpan<Tween> motions)
    {
        var all = Tweens.Sequence(node);
        foreach (var motion in motions)
            all.Join(motion);
        if (then is not null)
            all.OnComplete(then);
        return all;
    }
}
