using System.Runtime.CompilerServices;

namespace Engine.Prefabs;

/// <summary>
/// A shared piece: the node that takes the user's children, and the attributes that are passed on to its parts.
/// </summary>
/// <param name="Slot">Path of the node that takes the user's children; "" is the top.</param>
/// <param name="Passes">Attributes of the user and the part's property that each one sets ("text" to "Label.text").</param>
/// <param name="Nodes">How many nodes each use adds to a tree.</param>
internal sealed record Piece(string Slot, IReadOnlyDictionary<string, string> Passes, int Nodes)
{
    private static readonly ConditionalWeakTable<GameObject, Piece> Pieces = [];

    public static readonly Piece Plain = new("", new Dictionary<string, string>(), 0);

    public static Piece Of(GameObject template) => Pieces.TryGetValue(template, out var piece) ? piece : Plain;

    public static void Remember(GameObject template, Piece piece) => Pieces.AddOrUpdate(template, piece);
}
