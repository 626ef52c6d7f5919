/*
 * Teaches Resources to make an atlas from a folder path, and only when at least one sprite lies
 * below it. An atlas holds just its name and looks its sprites up at each call, so it has no list
 * that could go stale.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Drawing;

namespace Sdk.Assets;

/// <summary>The sprites of one folder below <c>resources/sprites</c>.</summary>
public sealed class SpriteAtlas
{
    private SpriteAtlas(string name) => Name = name;

    public string Name { get; }

    /// <summary>All its sprites, in order of their names.</summary>
    public IReadOnlyList<Sprite> Sprites => Engine.Drawing.Sprites.Like(Name + "/");

    /// <summary>The sprite of that name, or null.</summary>
    public Sprite? GetSprite(string spriteName) =>
        Resources.Has<Sprite>($"{Name}/{spriteName}") ? Resources.Load<Sprite>($"{Name}/{spriteName}") : null;

    internal void Release()
    {
        foreach (var sprite in Sprites)
            sprite.Release();
    }

    /// <summary>
    /// Only the last part of the path counts, in small letters: "CommonUI/CommonUI" and "CommonUI"
    /// both give "commonui".
    /// </summary>
    internal static string NameOf(string path) => FilePathTools.GetFileName(FilePathTools.NormalizePath(path)).ToLowerInvariant();

#pragma warning disable CA2255 // An atlas can be asked for before anything else of this assembly runs.
    [ModuleInitializer]
    internal static void Announce() =>
        Resources.Register(static path => new SpriteAtlas(path) is { Sprites.Count: > 0 } atlas ? atlas : null);
#pragma warning restore CA2255
}
