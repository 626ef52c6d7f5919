using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.FileProviders.Physical;
using Microsoft.Extensions.Primitives;

namespace Server.Host;

/// <summary>The files of a folder. A link is answered with the file that it leads to: its own length is that of a path.</summary>
sealed class ResourceFiles(string folder) : IFileProvider
{
    private readonly PhysicalFileProvider files = new(folder);

    public IFileInfo GetFileInfo(string subpath)
    {
        var found = files.GetFileInfo(subpath);
        if (found is not { Exists: true, PhysicalPath: { } path })
            return found;
        var target = new FileInfo(path).ResolveLinkTarget(returnFinalTarget: true);
        return target is FileInfo file ? new PhysicalFileInfo(file) : found;
    }

    public IDirectoryContents GetDirectoryContents(string subpath) => files.GetDirectoryContents(subpath);

    public IChangeToken Watch(string filter) => files.Watch(filter);
}
