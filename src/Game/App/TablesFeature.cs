/*
 * Registers each file of ConfigFiles.AtStart as a table, the reading of the texts, a start step
 * that translates the labels and picks up the locale, and the check of the shared tables.
 */
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Sdk.Assets;

namespace Game.App;

/// <summary>The tables and texts that all features share.</summary>
internal sealed class TablesFeature : Feature
{
    public override void Plug(Sockets game)
    {
        foreach (var file in ConfigFiles.AtStart)
            game.Table(file);
        game.ReadAtStart("texts", static () =>
            LocaleConfigManager.Instance.InitConfigs(ChangeableConfig.Instance.AddChangeableConfig)
        );
        game.AtStart("labels", static () =>
        {
            Label.TranslateAll();
            GameTextUtils.PickupLocale();
        });
        game.Check(SharedTables.Check);
    }
}
