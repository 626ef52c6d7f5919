using Game.Config;

namespace Game.Tests.Config;

[Collection("Configuration")]
public sealed class ShippedConfigTests
{
    [Fact]
    public void Every_file_of_the_start_is_read_without_a_word()
    {
        var log = ConfigLog.Error;
        var errors = new List<string>();
        ConfigLog.Error = errors.Add;
        try
        {
            ConfigFiles.Load();
        }
        finally
        {
            ConfigLog.Error = log;
        }
        Assert.Empty(errors);
        Assert.All(ConfigFiles.AtStart, file => Assert.False(file.ConfigFromRemote));
        Assert.NotEmpty(QZ7Utils.GetCardPassConfigList(abtest: false)[100]);
    }
}
