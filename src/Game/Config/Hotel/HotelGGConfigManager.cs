namespace Game.Config.Hotel;

/// <summary>The lessons inside hotel levels.</summary>
public sealed class HotelGGConfigManager : ConfigManager<HotelGGConfigManager>
{
    public HotelGGConfigManager()
        : base("Configs/GuideConfig/gameguide")
    {
        Sheet<HotelGGGroup>("group", rows => GuideGroups = rows);
        Sheet<HotelGGStep>("step", rows => GuideSteps = rows);
    }

    public List<HotelGGGroup> GuideGroups { get; private set; } = [];

    public List<HotelGGStep> GuideSteps { get; private set; } = [];

    public void ReadData() => InitConfig();
}
