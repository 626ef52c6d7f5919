/*
 * Checks how a key becomes the text on the screen: filling in values, looking keys up with or
 * without prefix, putting added texts over the tables, and choosing between remote, shipped and
 * loading tables. The later tests make a LocaleConfigManager of their own, but the added texts go
 * through a shared instance that those tables also consult.
 */
using Game.Config;

namespace Game.Tests.Config;

public sealed class LocalizationTests
{
    /// <summary>
    /// Values are used up from left to right, and %S counts as a place too. A third %s finds no
    /// value and stays as it is, as does %d. In "%%s" only the last two characters are a place,
    /// which leaves one percent sign.
    /// </summary>
    [Theory]
    [InlineData("Hello %s, %s!", "Hello a, b!")]
    [InlineData("%s only", "a only")]
    [InlineData("%s %s %s", "a b %s")]
    [InlineData("%d %S 100%", "%d a 100%")]
    [InlineData("%%s", "%a")]
    [InlineData("%s% off", "a% off")]
    [InlineData("", "")]
    public void ValuesFillTheirPlacesInOrder(string text, string shown) =>
        Assert.Equal(shown, LocalizationManager.Format(text, "a", "b"));

    [Fact]
    public void KeysAreFoundWithAndWithoutPrefixAndUnknownOnesShowThemselves()
    {
        LocaleConfigManager.Instance.InitConfigs();
        var texts = LocalizationManager.Instance;
        Assert.Equal("OK", texts.GetLocalizedString(" &key.UI_button_ok "));
        Assert.Equal("OK", texts.GetLocalizedString("UI_button_ok"));
        Assert.Equal("no such key", texts.GetLocalizedString("&key.no such key"));
        // Asking for "fr" gives the key back, not the English text.
        Assert.Equal("UI_button_ok", texts.GetLocalizedString("UI_button_ok", "fr"));
        Assert.Equal("", texts.GetLocalizedString(null));
        Assert.Equal("Level 7", texts.GetLocalizedStringWithFormat("&key.UI_mainUI_level_x", 7));
    }

    [Fact]
    public void AddedTextsWinAndMayHoldOtherKeysEvenInACircle()
    {
        var tables = new LocaleConfigManager();
        // A name without a text stands for itself, so bird gives "Pip the bird".
        ReplaceLocalConfigManager.Instance.AddedI18nConfigs([
            new() { Key = "who", En = "%{name} the %{bird}" },
            new() { Key = "name", En = "Pip" },
            new() { Key = "greeting", En = "%{who}! %{who}!" },
            new() { Key = "a", En = "a%{b}" },
            new() { Key = "b", En = "b%{a}" },
            new() { Key = "open", En = "%{name" },
        ]);
        Assert.Equal("Pip the bird! Pip the bird!", tables.GetLocalString("greeting", "en"));
        // Expanding a brings in b, which brings in a again; that inner a is already being expanded
        // and shows only its name, hence "aba".
        Assert.Equal("aba", tables.GetLocalString("a", "en"));
        Assert.Equal("%{name", tables.GetLocalString("open", "en"));
        // The second call adds to the first: who is still known, and the empty text does not
        // displace Pip.
        ReplaceLocalConfigManager.Instance.AddedI18nConfigs([
            new() { Key = "name", En = "" },
            new() { Key = "bird", En = "pelican" },
        ]);
        Assert.Equal("Pip the pelican", tables.GetLocalString("who", "en"));
    }

    [Fact]
    public void ARemoteTableCountsOnlyWhenItCanBeRead()
    {
        using var resources = new ResourceFolder();
        resources.Write(
            "Configs/LocaleConfig/locale_en.json",
            """[{ "key": "k", "value": "first" }, { "Key": "", "Value": "lost" }, { "Key": "k", "Value": "shipped" }]"""
        );
        resources.Write(
            "Export/Configs/LocaleConfig/locale_loading_en.json",
            """[{ "Key": "l", "Value": "loading" }, { "Key": "k", "Value": "loading" }]"""
        );
        Assert.Equal("shipped", Text(null, "k"));
        Assert.Equal("shipped", Text("{ damaged", "k"));
        Assert.Equal("shipped", Text("[]", "k"));
        Assert.Equal("remote", Text("""[{ "Key": "k", "Value": "remote" }]""", "k"));
        // A readable remote table replaces the shipped one as a whole. It lacks k, so the answer
        // comes from the loading table and not from "shipped".
        Assert.Equal("loading", Text("""[{ "Key": "x", "Value": "remote" }]""", "k"));
        Assert.Equal("loading", Text(null, "l"));

        static string Text(string? remote, string key)
        {
            var tables = new LocaleConfigManager();
            tables.LoadBakLocale();
            // With no remote text the callback hands back the table's own, and null for every
            // other table.
            tables.InitConfigs((name, own) => name == "locale_en" ? remote ?? own : null);
            return tables.GetLocalString(key, "en");
        }
    }
}
