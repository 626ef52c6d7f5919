/*
 * Checks how paths are tidied, cut into parts and kept inside the download folder, and how files
 * and room resources are found by them. The last two tests cover the setting that shapes room
 * paths and the table that maps names to files.
 */
using Sdk.Assets;

namespace Sdk.Tests.Assets;

public sealed class FilePathToolsTests
{
    [Theory]
    [InlineData(@"a\b/c.txt", "a/b/c.txt", "a/b", "a/b/", "c.txt", ".txt")]
    [InlineData("file", "file", "", "", "file", "")]
    public void APathHasParts(string path, string tidy, string folder, string folderPath, string name, string extension)
    {
        // The parts are taken from the tidied path. The folder path keeps its closing slash and
        // the extension its dot, but a bare file name has an empty folder in both forms.
        path = FilePathTools.NormalizePath(path);
        Assert.Equal(
            (tidy, folder, folderPath, name, extension),
            (
                path,
                FilePathTools.GetDirectoryName(path),
                FilePathTools.GetDirectoryPath(path),
                FilePathTools.GetFileName(path),
                FilePathTools.GetFileExtension(path)
            )
        );
    }

    [Fact]
    public void ADownloadedFileLiesInTheDownloadFolderAndNowhereElse()
    {
        Assert.EndsWith("/DownLoad/android/configs/qz7.ab", FilePathTools.GetBundleLoadPath("configs/qz7.ab"));
        Assert.Throws<ArgumentException>(() => FilePathTools.GetBundleLoadPath("../../keys.json"));
        // Counted through, this path goes two levels above its start: two names down, two up, one
        // down, three up.
        Assert.Throws<ArgumentException>(() => FilePathTools.GetBundleLoadPath("/etc/passwd/../../x/../../.."));
    }

    [Fact]
    public void TheRoomOnADiskIsKnownForAFileThatIsStillToCome() =>
        Assert.NotEqual(long.MaxValue, FilePathTools.FreeBytes(Path.Combine(Path.GetTempPath(), "new.ab.temp")));

    [Fact]
    public void FilesOfSubfoldersComeFirstAndNotesOfTheEditorNotAtAll()
    {
        var folder = Directory.CreateTempSubdirectory("files").FullName;
        foreach (var file in (string[])["a.txt", "a.txt.meta", "b/c/d.txt", "b/e.txt"])
        {
            // Writing a file does not create its folder, so this has to come first.
            FilePathTools.CreateFolderByFilePath($"{folder}/{file}");
            File.WriteAllText($"{folder}/{file}", "");
        }
        // Cutting the folder's length plus one removes the slash as well and leaves relative
        // paths.
        Assert.Equal(
            ["b/c/d.txt", "b/e.txt", "a.txt"],
            FilePathTools.GetFiles(folder).Select(file => file[(folder.Length + 1)..])
        );
        Assert.Empty(FilePathTools.GetFiles(""));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ARoomHasItsThingsWhereTheTableSays()
    {
        // Other keys get an empty setting, which is why the 2D item comes out as its bare name.
        PathManager.Setting = static key => key == "room_path" ? "Scene/Room{0}" : "";
        Assert.Equal(("Scene/Room7/sofa", "sofa"), (PathManager.GetRoom3DRes(7, "sofa"), PathManager.GetItem2DRes(7, "sofa")));
    }

    [Fact]
    public void ATableOfFilesSkipsWhatNamesNone()
    {
        var files = new PathFile();
        // The null entry for room2 is skipped without an error, and room1 remains.
        files.Merge("""{"room1":{"BatchName":"rooms","path":"a/room1.ab"},"room2":null}""");
        Assert.Equal(new PathFile.ResProp("rooms", "a/room1.ab"), Assert.Single(files.DicPathFile).Value);
    }
}
