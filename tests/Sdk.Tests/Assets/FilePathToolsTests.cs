using Sdk.Assets;

namespace Sdk.Tests.Assets;

public sealed class FilePathToolsTests
{
    [Theory]
    [InlineData(@"a\b//c.txt", "a/b/c.txt", "a/b", "a/b/", "c.txt", ".txt")]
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
