using Sdk.Assets;

namespace Sdk.Tests.Assets;

public sealed class FilePathToolsTests
{
    [Theory]
    [InlineData(@"a\b/c.txt", "a/b/c.txt", "a/b", "a/b/", "c.txt", ".txt")]
    [InlineData("file", "file", "", "", "file", "")]
    public void A_path_has_parts(string path, string tidy, string folder, string folderPath, string name, string extension)
    {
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
    public void A_downloaded_file_lies_in_the_download_folder_and_nowhere_else()
    {
        Assert.EndsWith("/DownLoad/android/configs/qz7.ab", FilePathTools.GetBundleLoadPath("configs/qz7.ab"));
        Assert.Throws<ArgumentException>(() => FilePathTools.GetBundleLoadPath("../../keys.json"));
        Assert.Throws<ArgumentException>(() => FilePathTools.GetBundleLoadPath("/etc/passwd/../../x/../../.."));
    }

    [Fact]
    public void Files_of_subfolders_come_first_and_notes_of_the_editor_not_at_all()
    {
        var folder = Directory.CreateTempSubdirectory("files").FullName;
        foreach (var file in (string[])["a.txt", "a.txt.meta", "b/c/d.txt", "b/e.txt"])
        {
            FilePathTools.CreateFolderByFilePath($"{folder}/{file}");
            File.WriteAllText($"{folder}/{file}", "");
        }
        Assert.Equal(
            ["b/c/d.txt", "b/e.txt", "a.txt"],
            FilePathTools.GetFiles(folder).Select(file => file[(folder.Length + 1)..])
        );
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_room_has_its_things_where_the_table_says()
    {
        PathManager.Setting = static key => key == "room_path" ? "Scene/Room{0}" : "";
        Assert.Equal(("Scene/Room7/sofa", "sofa"), (PathManager.GetRoom3DRes(7, "sofa"), PathManager.GetItem2DRes(7, "sofa")));
    }

    [Fact]
    public void A_table_of_files_skips_what_names_none()
    {
        var files = new PathFile();
        files.Merge("""{"room1":{"BatchName":"rooms","path":"a/room1.ab"},"room2":null}""");
        Assert.Equal(new PathFile.ResProp("rooms", "a/room1.ab"), Assert.Single(files.DicPathFile).Value);
    }
}
