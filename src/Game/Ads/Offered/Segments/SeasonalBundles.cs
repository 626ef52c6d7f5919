namespace Game.Ads;

/// <summary>
/// One family of bundles: of each, the row for the player's segment and country. Once she has seen a row, it stays.
/// </summary>
public sealed class SeasonalBundles<T>(
    EnumUserGroupModule module,
    Func<List<T>> table,
    Func<T, (int Id, int Bundle, int Segment, int Countries, int Shop)> read
)
{
    private Dictionary<int, T> chosen = [];

    private static UserGroupModel Model => UserGroupModel.Instance;

    public void Init()
    {
        if (Model.CacheLoad<Dictionary<int, T>>(module) is { } kept)
            chosen = kept;
        else
            Generate();
    }

    /// <summary>The first row of the player's countries, else the last one for all, else the first.</summary>
    public void Generate()
    {
        if (Model.GetCommonConfig() is not { } segment)
            return;
        var countries = Model.CountryGroup;
        var bundles = table().Where(row => read(row).Segment == segment.Id).GroupBy(row => read(row).Bundle);
        chosen = bundles.ToDictionary(static rows => rows.Key, Choose);

        T Choose(IEnumerable<T> rows) =>
            rows.FirstOrDefault(row => read(row).Countries == countries)
            ?? rows.LastOrDefault(row => read(row).Countries == 0)
            ?? rows.First();
    }

    public List<T> Get()
    {
        if (string.IsNullOrEmpty(Model.CacheGet(module)))
            Model.CacheSave(module, chosen);
        return [.. chosen.Values];
    }

    public override string ToString() =>
        chosen.Count == 0
            ? "The segment has no bundles yet"
            : string.Concat(
                chosen.Values.Select(read).Select(static row => $"id:{row.Id} bundle:{row.Bundle} shop:{row.Shop}\n")
            );
}
