namespace Game.Ads;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UserGroupModel
{
    public void GenerateBundleXmas() => xmas.Generate();

    public void GenerateBundleValentine2021() => valentine.Generate();

    public void GenerateBundleRecall() => recall.Generate();

    public void GenerateBundleSakura() => sakura.Generate();
}
