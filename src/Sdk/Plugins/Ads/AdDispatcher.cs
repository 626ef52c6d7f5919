namespace Sdk.Plugins;

/// <summary>Chooses the loaded advert that is shown next.</summary>
public static class AdDispatcher
{
    public static void SortAdUnits(List<AdsUnitDefine>? sources) =>
        sources?.Sort(static (a, b) => (b.m_EcpmFloor, b.m_Weight).CompareTo((a.m_EcpmFloor, a.m_Weight)));

    /// <summary>The best advert of the list. With <paramref name="removeOriginAdsUnit"/> it also leaves the list.</summary>
    public static AdsUnitDefine? PickAdsUnitDefine(List<AdsUnitDefine>? sources, bool removeOriginAdsUnit)
    {
        SortAdUnits(sources);
        if (sources is not [var best, ..])
            return null;
        if (removeOriginAdsUnit)
            sources.RemoveAt(0);
        return best;
    }
}
