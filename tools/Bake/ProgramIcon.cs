using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Bake;

/// <summary>A sprite as the icon of a program: a row of PNG pictures in the form that Windows (.ico) or macOS (.icns) reads.</summary>
internal static class ProgramIcon
{
    private static readonly int[] ForWindows = [16, 24, 32, 48, 64, 256];

    private static readonly (string Mark, int Size)[] ForMac =
    [
        ("ic11", 32),
        ("ic12", 64),
        ("ic07", 128),
        ("ic08", 256),
        ("ic09", 512),
        ("ic10", 1024),
    ];

    public static int Save(string folder, string name, string[] outputs)
    {
        using var sprite = new SpriteSource(Includes.Read(folder, Path.Combine(folder, name + ".svg")));
        foreach (var output in outputs)
            Files.Replace(output, Path.GetExtension(output) == ".ico" ? Ico(sprite) : Icns(sprite));
        return 0;
    }

    /// <summary>A list of all pictures, each with its place in the file, and then the pictures.</summary>
    private static byte[] Ico(SpriteSource sprite)
    {
        const int Head = 6;
        const int Line = 16;
        var pictures = Array.ConvertAll(ForWindows, size => Png(sprite, size));
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0]);
        writer.Write((short)pictures.Length);
        var place = Head + Line * pictures.Length;
        for (var i = 0; i < pictures.Length; i++)
        {
            // A byte cannot say 256, so 0 does.
            writer.Write([(byte)ForWindows[i], (byte)ForWindows[i], 0, 0, 1, 0, 32, 0]);
            writer.Write(pictures[i].Length);
            writer.Write(place);
            place += pictures[i].Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        return file.ToArray();
    }

    /// <summary>Parts, each with a mark and its length, inside one more such part.</summary>
    private static byte[] Icns(SpriteSource sprite) =>
        Part("icns", [.. ForMac.SelectMany(picture => Part(picture.Mark, Png(sprite, picture.Size)))]);

    private static byte[] Part(string mark, byte[] content)
    {
        const int Head = 8;
        var part = new byte[Head + content.Length];
        Encoding.ASCII.GetBytes(mark, part);
        BinaryPrimitives.WriteInt32BigEndian(part.AsSpan(4), part.Length);
        content.CopyTo(part, Head);
        return part;
    }

    private static byte[] Png(SpriteSource sprite, int size)
    {
        using var bitmap = new SKBitmap(size, size);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(size / sprite.Width, size / sprite.Height);
        sprite.Draw(canvas);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
