/*
 * Feeds the game archives that arrive intact but hold harmful or useless content, and checks which
 * of three defences answers. Some archives are refused before they are mounted; some stay mounted
 * while a useless table gives way to the shipped one; and some break the start, after which the
 * bundle is unmounted and the game starts over. Offer publishes the archive, a start makes the
 * game fetch it, and the names of the mounted bundles tell the outcomes apart.
 */
using System.Text.Json;
using Engine;
using Engine.Prefabs;
using Game.App;
using Game.Cards.Rules;
using Game.Cards.Skins;
using Game.Debug;
using Game.Frame;
using Game.Store;
using Game.Story;
using Game.UI;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Tests.Downloads;

/// <summary>Archives whose checksum is right and whose content is not.</summary>
public sealed class BadContentTests : Site
{
    private const string Key = "configs/qz7.ab";
    private const string Table = "Configs/QZ7/gameconfig.json";
    /// <summary>
    /// This and the next constant are markers in the test data. The tests swap them for content
    /// derived from the shipped table, which is not a constant and cannot stand in an attribute.
    /// </summary>
    private const string WordForANumber = "a word for a number";
    private const string EmptySheets = "every sheet empty";

    /// <summary>
    /// The text is begin and end repeated: a cut table, an unclosed node, 20,000 nested nodes, 10 *
    /// 27,000,000 = 270 million characters, and a list in a font settings file.
    /// </summary>
    [Theory]
    [InlineData(Table, "{\"CardSkin\": [", "", 1)]
    [InlineData("pieces/Panel.xml", "<Node>", "", 1)]
    [InlineData("pieces/Panel.xml", "<Node>", "</Node>", 20_000)]
    [InlineData("Configs/QZ7/large.txt", "0123456789", "", 27_000_000)]
    [InlineData("Export/Fonts/TMP Settings En.json", "[]", "", 1)]
    public void WhatWouldBreakTheStartOrFillTheDiskIsRefused(string entry, string begin, string end, int times)
    {
        Offer(entry, Enumerable.Repeat(begin, times).Concat(Enumerable.Repeat(end, times)));

        Start();
        // Declining the error window must still lead home, with the shipped content and nothing
        // mounted.
        Answer("UI_download_resources_error", yes: false);
        Until(static () => IsHome);

        Assert.Empty(MountedBundles.Instance.Names);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The archive either lacks the table, holds it without any sheets, or has a word where a
    /// number belongs.
    /// </summary>
    [Theory]
    [InlineData("Configs/QZ7/other.txt", "")]
    [InlineData(Table, "{}")]
    [InlineData(Table, WordForANumber)]
    public void ATableThatIsMissingOrUnreadableGivesWayToTheShippedOne(string entry, string text)
    {
        Offer(
            entry,
            [
                text == WordForANumber
                    ? Resources.Load<string>(Table)!.Replace("\"Id\": 1,", "\"Id\": \"one\",", StringComparison.Ordinal)
                    : text,
            ]
        );
        // A start without a server address loads the shipped tables, so the row kept here can be
        // compared with the one after the download.
        Start(empty: true, withAddress: false);
        var row = CardSkinModel.Find(14);
        using var watch = new LogWatch(LogLevel.Warning);

        StartAndGoHome();

        // The warning belongs to a table that is present but unusable; one that is absent is
        // passed over silently.
        Assert.Equal(entry == Table, watch.Take().Exists(static line => line.Contains("gameconfig is set aside")));

        Assert.Equal([Key], MountedBundles.Instance.Names);
        // A different object proves that the tables were read again, so skin 14 is not just left
        // over from the first start.
        Assert.NotSame(row, CardSkinModel.Find(14));
        Assert.NotNull(CardSkinModel.Find(14));
    }

    [Theory]
    [InlineData("Configs/CardPassDataConfig/CardPassData3.json", "[1]")]
    [InlineData("Configs/CardPassDataConfig/CardPassData3.json", "{}")]
    [InlineData("Configs/CardPassConfig/shop.json", "[]")]
    [InlineData("Configs/CardPassConfig/shop.json", """[{"id": "one"}]""")]
    [InlineData("Configs/CardPassConfig/chapterconfig.json", "{}")]
    public void LevelsShopAndStoryThatAreOfNoUseGiveWayToTheShippedOnes(string entry, string text)
    {
        Start(empty: true, withAddress: false);
        // Must be taken before the offer, while the shipped content is in use. Equal counts
        // afterwards mean that nothing of the bad file was taken over.
        var shipped = Counts();
        Offer(entry, [text]);

        StartAndGoHome();

        Assert.Equal(shipped, Counts());
        Assert.Equal([Key], MountedBundles.Instance.Names);

        static (int, int, int, int) Counts() =>
            (
                CardPassModle.Instance.CardPassList.Count,
                CardPassModle.Instance.Problems.Count,
                ShopConfigModel.Instance.ShopConfigList.Count,
                ChapterDialogueModle.ReadSteps().Count
            );
    }

    [Theory]
    [InlineData("UI/Osk3UI/MainUI/UIMainGroup.xml", "<Node />")]
    [InlineData("Configs/QZ7/gameglobal.json", EmptySheets)]
    [InlineData("Configs/QZ7/cardpassconfig.json", EmptySheets)]
    public void ContentThatBreaksTheStartIsSetAsideAndThePlayerComesHome(string entry, string text)
    {
        Offer(entry, [text == EmptySheets ? Emptied(entry) : text]);
        Game.Config.QZ7Utils.ForgetLevels();

        Start();
        // The waits follow the recovery in order: the bundle is mounted, then it is gone and the
        // loading scene is back, then the login follows. Waiting for home alone could not show
        // that the bundle had ever been in use.
        Until(static () => MountedBundles.Instance.Names.Count > 0);
        Until(static () =>
            MountedBundles.Instance.Names.Count == 0 && SceneFsm.mInstance.GetCurrSceneType() == SceneType.Loading
        );
        Until(static () => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Login);
        // Errors of the broken first start are expected and dropped here, so the final check
        // covers the second start. The lock guards the list against writers on other threads.
        lock (Errors)
            Errors.Clear();
        Until(static () => IsHome);
        // Three more seconds make sure that she stays home and the start does not break again.
        Host.Step(3);

        Assert.True(IsHome);
        Assert.NotEmpty(CardPassModle.Instance.CardPassList);
        Assert.Empty(Errors);
        Assert.Empty(MountedBundles.Instance.Names);

        // Keeps the sheet names and empties the sheets: {"a":[1],"b":[2]} becomes {"a":[],"b":[]}.
        // The table remains readable, so it gets past the checks that would set it aside.
        static string Emptied(string table)
        {
            using var file = RowReader.Parse(Resources.Load<string>(table)!);
            return JsonSerializer.Serialize(
                file.RootElement.EnumerateObject().ToDictionary(static sheet => sheet.Name, static _ => Array.Empty<int>())
            );
        }
    }

    [Fact]
    public void TextsThatAreNoListGiveWayToTheShippedOnes()
    {
        Offer("Configs/LocaleConfig/locale_en/profile.json", ["{}"]);
        StartAndGoHome();
        // A fresh manager reads the texts again with the archive in place; the shipped English
        // text must still be found although the offered file holds an object instead of a list.
        var texts = new Game.Config.LocaleConfigManager();

        texts.InitConfigs();

        Assert.True(texts.Has("UI_profile_ask", "en"));
    }

    [Fact]
    public void ATreeReachesNothingButWhatWasMadeForTrees()
    {
        Start(empty: true);
        var notice = UIManager.Instance.OpenWindow<NoticeController>(UIWindowType.PopupTip)!;
        // The tree names three classes of the game as if they were parts and has a clip that calls
        // a method by name. The classes must not be created, and the call must end in a warning.
        var tree = GameObject.Instantiate(
            Prefab.Read(
                """
                <Node><GameMain /><LevelBot /><DebugModel /><Clip name="a" auto="true" length="0.1"><Event at="0" call="PrivateAwake" /></Clip></Node>
                """,
                "odd.xml"
            ),
            notice.Node
        );
        using var watch = new LogWatch(LogLevel.Warning);

        // Longer than the clip's 0.1 seconds, so the event at 0 has been reached.
        Host.Step(0.2f);

        Assert.DoesNotContain(tree.Components, static part => part is GameMain or LevelBot or DebugModel);
        Assert.Contains(watch.Take(), static line => line.Contains("calls 'PrivateAwake'", StringComparison.Ordinal));
    }

    /// <summary>
    /// Puts a single entry into the config bundle, whatever its path, so even pieces/Panel.xml
    /// travels in configs/qz7.ab. The text comes in pieces, so that huge content need not be built
    /// as one string here.
    /// </summary>
    private void Offer(string entry, IEnumerable<string> text) => PublishByHand(AssetBundleEnum.Config, Key, entry, text);
}
