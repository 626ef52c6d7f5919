/*
 * Ties one counter's nodes to the resource it counts and changes their look, while the outer class
 * decides when. The nodes are looked up once, as the slot is made; optional ones stay null.
 * Refresh sets plus and icon before it writes the number, and sliding goes by Place.
 */
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.UI;

public sealed partial class UICurrencyController
{
    /// <summary>One counter: its nodes, and the number that it shows.</summary>
    private sealed class Slot(TopCurrencyType type, int resource, GameObject node)
    {
        public readonly TopCurrencyType Type = type;
        public readonly int Resource = resource;
        public readonly GameObject Node = node;
        public readonly GameObject? Plus = Part(node, "Plus", "TopEnergyBT");
        public readonly GameObject? Sale = Part(node, "Sale", "DiamondDiscount");
        public readonly GameObject? RedPoint = Part(node, "RedPoint");
        public readonly Label Value = node.TryFind("Count")?.Get<Label>()
            ?? node.Find<Label>("Root/CountText")
            ?? node.Add<Label>();
        public readonly Vector2 Home = node.Anchored;
        /// <summary>
        /// Where it stands when shown; unlike Home, it changes with the counters beside it.
        /// </summary>
        public Vector2 Place = node.Anchored;
        /// <summary>
        /// The number last written, which the label reaches only when the counting ends.
        /// </summary>
        public int Count;

        /// <summary>True before the first number, and while words stand in its place: then nothing is counted up.</summary>
        public bool IsText = true;

        private const float PlusShift = 14;

        private readonly GameObject usual = Part(node, "Image", "DiamondImage") ?? node;
        private readonly GameObject? endless = Part(node, "Infinite");

        public GameObject Icon => endless is { Active: true } ? endless : usual;

        public bool IsCounting => Value.Node.Get<UITweenNumber>() is { IsCounting: true };

        /// <summary>
        /// Also decides where rewards fly, as Icon follows the active picture.
        /// </summary>
        public void ShowEndless(bool on)
        {
            if (endless)
            {
                endless.Active = on;
                usual.Active = !on;
            }
        }

        public void ShowPlus(bool on)
        {
            // The shift is relative: without this check, hiding twice would move the number by 28
            // instead of 14.
            if (!Plus || Plus.Active == on)
                return;
            Plus.Active = on;
            // Without the plus the number stands in the middle of the free room.
            Value.Node.Anchored += new Vector2(on ? -PlusShift : PlusShift, 0);
        }

        public void Write(int count, float duration, Action? onEnd = null, Ease ease = Ease.Linear)
        {
            UITweenNumber.Create(Value, count, duration, onEnd, from: Count, ease: ease);
            Count = count;
            // Otherwise Update would soon replace a number set by ShowEarlier.
            IsText = false;
        }

        /// <summary>
        /// Earlier names win; null when none is found.
        /// </summary>
        private static GameObject? Part(GameObject counter, params string[] names) =>
            names.Select(name => counter.TryFind("Root/" + name)).FirstOrDefault(static part => part is not null);
    }
}
