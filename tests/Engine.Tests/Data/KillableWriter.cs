using System.Text;
using Engine.Data;

namespace Engine.Tests.Data;

/// <summary>A process that saves without pause until it is killed. Started by the kill test.</summary>
public static class KillableWriter
{
    public static void Main(string[] arguments)
    {
        if (arguments is not [var file])
            return;
        var version = SafeFile.Read(file) is { } last ? VersionOf(last) : 0;
        while (true)
        {
            version++;
            SafeFile.Write(file, Content(version));
        }
    }

    /// <summary>Versions differ in every line and in length, so a mixture of two is noticed.</summary>
    public static byte[] Content(int version) =>
        Encoding.ASCII.GetBytes(string.Concat(Enumerable.Repeat($"{version}\n", 500 + version % 7 * 3000)));

    public static int VersionOf(byte[] content) =>
        int.Parse(Encoding.ASCII.GetString(content.AsSpan(0, content.AsSpan().IndexOf((byte)'\n'))));
}
