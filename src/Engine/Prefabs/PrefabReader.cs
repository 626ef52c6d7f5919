using System.Xml;
using System.Xml.Linq;
using Engine.Animation;
using Engine.UI;

namespace Engine.Prefabs;

/// <summary>Builds one template tree from one XML file. Mistakes are logged with file and line, and left out.</summary>
internal sealed class PrefabReader(string file)
{
    // An element with one of these attributes, or with children, is a node of its own; any other is a component of its parent.
    private static readonly HashSet<string> NodeMakers =
    [
        "name",
        "use",
        "at",
        "size",
        "margin",
        "anchor",
        "pivot",
        "scale",
        "rotation",
        "active",
    ];

    private static readonly HashSet<string> NodeOnly = [.. NodeMakers, "slot", "pass"];

    // Deeper than any real piece. Two pieces that use each other would never end.
    private const int Deepest = 16;

    // Far more than any real tree. Ten pieces that each use the next one ten times would never end either.
    private const int MostNodes = 100_000;

    // How many pieces inside each other are being read.
    [ThreadStatic]
    private static int depth;

    private readonly List<Action> references = [];

    // What this tree tells the trees that use it as a piece.
    private Piece piece = Piece.Plain;
    private int nodes;

    /// <summary>The template; a visible replacement when the text is no XML.</summary>
    public GameObject Read(string text, string name)
    {
        XElement top;
        try
        {
            top = XElement.Parse(text, LoadOptions.SetLineInfo);
        }
        catch (XmlException error)
        {
            Log.Error($"{file}({error.LineNumber}): {error.Message}");
            return StandIn(name, null);
        }
        var node = ReadNode(top, null, name);
        foreach (var follow in references)
            follow();
        Piece.Remember(node, piece with { Nodes = nodes });
        return node;
    }

    /// <summary>Makes a visible node in place of one that could not be read.</summary>
    public static GameObject StandIn(string name, GameObject? parent)
    {
        var node = new GameObject(name, parent, inTree: false) { Size = new Vector2(220, 70) };
        node.Add<Image>().Color = new Color(255, 0, 160, 160);
        var label = new GameObject("Label", node);
        label.Stretch(6);
        label.Add<Label>().Text = name;
        return node;
    }

    private GameObject ReadNode(XElement element, GameObject? parent, string? name = null)
    {
        var use = element.Attribute("use")?.Value;
        var kind = use ?? element.Name.LocalName;
        name = element.Attribute("name")?.Value ?? name ?? kind[(kind.LastIndexOf('/') + 1)..];
        if (use is null)
        {
            if (!TryCount(element, 1))
                return StandIn(name, parent);
            return Fill(new GameObject(name, parent, inTree: false), element, Piece.Plain, isNew: true);
        }

        depth++;
        var isEndless = depth > Deepest;
        var template = isEndless ? null : Prefab.Piece(use);
        depth--;
        if (template is null)
        {
            Fault(element, isEndless ? $"the piece '{use}' uses itself" : $"there is no piece '{use}'");
            return Fill(StandIn(name, parent), element, Piece.Plain, isNew: false);
        }
        var used = Piece.Of(template);
        if (!TryCount(element, used.Nodes))
            return StandIn(name, parent);
        if (parent is null)
            piece = used;
        return Fill(GameObject.Copy(template, parent, name), element, used, isNew: false);
    }

    /// <summary>Counts further nodes; false when the tree would get too large.</summary>
    private bool TryCount(XElement element, int more)
    {
        nodes += more;
        if (nodes > MostNodes)
            Fault(element, $"the tree would have more than {MostNodes} nodes");
        return nodes <= MostNodes;
    }

    /// <summary>Applies an element to a node: its place, its component, its children.</summary>
    private GameObject Fill(GameObject node, XElement element, Piece used, bool isNew)
    {
        if (Place.Apply(node, element) is { } wrong)
            Fault(element, $"{wrong}=\"{element.Attribute(wrong)!.Value}\" makes no sense");
        var kind = KindOf(element);
        var component = kind is null ? null : GetOrAdd(node, kind);
        foreach (var attribute in element.Attributes())
            Set(node, kind, component, used, attribute);
        var saysSize = element.Attribute("size") is not null || element.Attribute("margin") is not null;
        if (isNew && !saysSize && node.Get<Image>()?.Sprite is { } sprite)
            node.Size = sprite.Size;
        ReadChildren(node, element, used);
        return node;
    }

    private void ReadChildren(GameObject node, XElement element, Piece used)
    {
        if (!element.HasElements)
            return;
        var slot = node.TryFind(used.Slot) ?? node;
        // How many children the piece has brought. Those that are added below are not its parts.
        var partsOfNode = node.Children.Count;
        var partsOfSlot = slot.Children.Count;
        foreach (var child in element.Elements())
        {
            if (nodes > MostNodes)
                return;
            var name = child.Name.LocalName;
            if (name == "Clip")
            {
                var player = node.Get<IClips>() ?? node.Add<Animator>();
                player.Clips = [.. player.Clips, new ClipReader(Fault).Read(child)];
                continue;
            }
            if (!IsNode(child))
            {
                if (KindOf(child) is not { } kind)
                    continue;
                var component = GetOrAdd(node, kind);
                foreach (var attribute in child.Attributes())
                    Set(node, kind, component, Piece.Plain, attribute);
                continue;
            }
            // A child named like a part of the piece changes that part.
            var path = child.Attribute("name")?.Value;
            var part = path is null ? null : Part(node, partsOfNode, path) ?? Part(slot, partsOfSlot, path);
            if (part is not null)
                Fill(part, child, Piece.Plain, isNew: false);
            else
                ReadNode(child, slot);
        }
    }

    /// <summary>
    /// The node at a path, if it lies in one of the first <c>count</c> children: those that the piece has brought.
    /// </summary>
    private static GameObject? Part(GameObject node, int count, string path)
    {
        if (count == 0 || node.TryFind(path) is not { } part)
            return null;
        var top = part;
        while (top.Parent != node)
            top = top.Parent!;
        return top.SiblingIndex < count ? part : null;
    }

    private static bool IsNode(XElement element) =>
        element.Name.LocalName == "Node"
        || element.HasElements
        || element.Attributes().Any(attribute => NodeMakers.Contains(attribute.Name.LocalName));

    private ComponentKind? KindOf(XElement element)
    {
        var name = element.Name.LocalName;
        if (name == "Node")
            return null;
        var kind = ComponentKind.Find(name);
        if (kind is null)
            Fault(element, $"there is no component '{name}'");
        return kind;
    }

    private static Component GetOrAdd(GameObject node, ComponentKind kind)
    {
        foreach (var component in node.Components)
            if (component.GetType() == kind.Type)
                return component;
        return node.Add(kind.Type);
    }

    private void Set(GameObject node, ComponentKind? kind, Component? component, Piece used, XAttribute attribute)
    {
        var name = attribute.Name.LocalName;
        var text = attribute.Value;
        if (NodeOnly.Contains(name))
        {
            if (name == "active")
                node.Active = Read(node, typeof(bool), attribute) is not false;
            else if (name == "slot")
                piece = piece with { Slot = text };
            else if (name == "pass")
                ReadPasses(attribute);
        }
        else if (kind?.Find(name, asAttribute: true) is { } property)
            Set(node, component!, property, attribute);
        else if (used.Passes.TryGetValue(name, out var target))
            Pass(node, target, attribute);
        else if (name == "layer")
            node.Layer = text;
        else if (name == "tag")
            node.Tag = text;
        else if (name == "touch")
            Touch(node, Read(node, typeof(bool), attribute) is true);
        else if (!attribute.IsNamespaceDeclaration)
            Fault(attribute, $"{kind?.Type.Name ?? "Node"} has no '{name}'");
    }

    private void Set(GameObject node, Component component, Property property, XAttribute attribute)
    {
        if (Values.IsReference(property.Type))
            references.Add(SetNow);
        else
            SetNow();

        void SetNow()
        {
            var value = Read(node, property.Type, attribute);
            if (value is not null)
                property.Set(component, value);
        }
    }

    private object? Read(GameObject owner, Type type, XAttribute attribute)
    {
        var value = Values.Read(type, attribute.Value, owner, out var fault);
        if (fault is not null)
            Fault(attribute, $"{attribute.Name.LocalName}: {fault}");
        return value;
    }

    private static void Touch(GameObject node, bool touch)
    {
        if (node.Get<Graphic>() is { } graphic)
            graphic.Touch = touch;
        else if (touch)
            node.Add<HitArea>();
    }

    /// <summary>"text=Label.text icon=Icon.sprite": the user's attribute, the part, the part's property.</summary>
    private void ReadPasses(XAttribute attribute)
    {
        var passes = new Dictionary<string, string>(piece.Passes);
        foreach (var pass in attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var cut = pass.IndexOf('=');
            if (cut > 0 && pass.IndexOf('.', cut) > 0)
                passes[pass[..cut]] = pass[(cut + 1)..];
            else
                Fault(attribute, $"'{pass}' is no attribute=Part.property");
        }
        piece = piece with { Passes = passes };
    }

    /// <summary>Sets the parts' properties; a part that is given a value is switched on.</summary>
    private void Pass(GameObject node, string targets, XAttribute attribute)
    {
        foreach (var target in targets.Split(';'))
        {
            var cut = target.LastIndexOf('.');
            var path = target[..cut];
            var name = target[(cut + 1)..];
            if (node.TryFind(path) is not { } part || !SetPart(part, name, attribute))
            {
                Fault(attribute, $"the piece has no '{target}'");
                continue;
            }
            if (name != "active")
                for (var above = part; above != node; above = above.Parent!)
                    above.Active = true;
        }
    }

    private bool SetPart(GameObject part, string name, XAttribute attribute)
    {
        if (name == "active")
        {
            part.Active = Read(part, typeof(bool), attribute) is not false;
            return true;
        }
        foreach (var component in part.Components)
        {
            if (ComponentKind.Of(component.GetType()).Find(name, asAttribute: true) is not { } property)
                continue;
            Set(part, component, property, attribute);
            return true;
        }
        return false;
    }

    private void Fault(XObject where, string what) => Log.Warning($"{file}({((IXmlLineInfo)where).LineNumber}): {what}");
}
