/*
 * Tests the tables that say what each player group gets, and reports faults through the
 * ConfigCheck it is given. Check looks at the platform groups first, then passes the group sheets
 * to Sheet, which tests what they share: known groups, no two rows for the same seat and key, and
 * rows for the group 201. A seat is a pair of platform group and commercial group. Shop rows go on
 * to Row, which also compares them with their bundles and with one another.
 */
using Game.Config;
using Game.Config.PlayerGroups;

namespace Game.Store;

/// <summary>Checks the tables of the groups: each group has rows, once, and all can be granted.</summary>
internal static class GroupTables
{
    private static ClientUserGroupConfigManager File => ClientUserGroupConfigManager.Instance;

    /// <summary>
    /// Only the first version row counts. Without one the list is empty, which Check reports, and
    /// Sheet then has no platform group whose rows it could miss.
    /// </summary>
    private static List<int> Platforms => File.UserGroupVersionList.FirstOrDefault()?.VaildPlatGroup ?? [];

    public static void Check(ConfigCheck check)
    {
        check.At($"{File.ResourcePath}, sheet usergroupversion");
        if (Platforms.Count == 0)
            check.Fault("needs a first row with platform groups");
        check.Each(File, "initplatformgroup", File.InitPlatformGroupList, row =>
            check.Known("platform group", [.. Platforms], row.PlatformGroup_Android)
        );
        check.Each(
            File,
            "serverusergroup",
            File.ServerUserGroupList,
            row => row.UserGroup,
            row => check.Known("platform group", [.. Platforms], row.PlatformGroup)
        );
        Sheet(check, "usergroupadreward", File.UserGroupAdRewardList, row => row.PlaceId);
        Sheet(check, "usergroupadreward_b", File.UserGroupAdRewardBList, row => row.PlaceId);
        Sheet(check, "usergroupadinterstitial", File.UserGroupAdInterstitialList, row => row.PlaceId);
        Sheet(check, "usergroupballoonreward", File.UserGroupBalloonRewardList, row => row.Type, row => check.Sprite(row.Icon));
        // The constant key allows one row for each seat: two rows for the platform group 1 and the
        // group 201 both give ((1, 201), 0), so the second is reported.
        Sheet(check, "usergroupcardpass", File.UserGroupCardPassList, _ => 0);
        Sheet(check, "usergroupprivilegecard", File.UserGroupPrivilegeCardList, _ => 0);
        Sheet(check, "usershop", File.UserShopList, row => row.Id, row => Row(check, row));
        Sheet(
            check,
            "userhotelbundleconfig",
            File.UserHotelBundleConfigList,
            row => row.Id,
            row =>
            {
                // Any shop row will do here. Whether the bundle serves the same seat as its shop
                // row is left to BundleFor.
                check.Known("store row", [.. File.UserShopList.Select(shop => shop.Id)], row.ShopItemId);
                row.BundleItemList.ForEach(check.Item);
                check.Paired("BundleItemList", row.BundleItemList.Count, "BundleItemCountList", row.BundleItemCountList.Count);
            }
        );
    }

    private static void Row(ConfigCheck check, UserShop row)
    {
        check.Text(row.Name);
        check.Sprite(row.Image);
        // The bundle is looked up for each seat, so a row can be fine for one group and faulty for
        // another. FaultOf gives null for a row that can be granted; OfType drops those, and
        // Distinct keeps a fault that several seats share from being reported twice.
        var faults = Seats(row).Select(seat => ShopRows.FaultOf(row, BundleFor(seat))).OfType<string>().Distinct().ToList();
        if (faults.Count == 0 && row.OnSale && !UIStoreController.HasCardFor(row.Type))
            faults.Add("is on sale, but the store has no card for its type");
        faults.ForEach(check.Fault);
        if (row.Type != eStoreProductType.WatchRewardVideo && row is not { Product_id.Length: > 0, Price: > 0 })
            check.Fault("needs a product and a price");
        // A payment names only its row, and the store has one price for a product. So rows with the same id or product must
        // agree.
        if (File.UserShopList.Exists(other => IsPaidAlike(other) && !SellsTheSame(other)))
            check.Fault("shares its id or product with a row that sells something else");
        // So a slip in a price is found.
        if (row.OriginalPrice > 0 && row.Price > row.OriginalPrice)
            check.Fault("costs more than its OriginalPrice");
        if (NextSmaller() is { } smaller && smaller.Price >= row.Price)
            check.Fault($"with the id {row.Id} costs no more than the id {smaller.Id}, which sells less of the same");

        UserHotelBundleConfig? BundleFor((int, int) seat) =>
            File.UserHotelBundleConfigList.Find(bundle => bundle.ShopItemId == row.Id && Seats(bundle).Contains(seat));

        // The largest of the smaller rows that share sale state, type and at least one seat, or
        // null. Of the sizes 100, 500 and 1000, the row of 1000 is compared with that of 500.
        UserShop? NextSmaller() =>
            File
                .UserShopList.Where(other =>
                    (other.OnSale, other.ProductType) == (row.OnSale, row.ProductType)
                    && Size(other) < Size(row)
                    && Seats(other).Intersect(Seats(row)).Any()
                )
                .MaxBy(Size);

        // A bundle is as large as its coins.
        static int Size(UserShop shop) => shop.HoldsBundle ? GoodsList.SplitCoins(shop.Goods).Coins : shop.Amount;

        // The row also meets itself here, but then SellsTheSame is true and no fault follows.
        // Empty product ids do not match, so rows without a product are compared by id alone.
        bool IsPaidAlike(UserShop other) => other.Id == row.Id || row.Product_id.Length > 0 && other.Product_id == row.Product_id;

        bool SellsTheSame(UserShop other) =>
            (other.Id, other.Product_id, other.Price, other.Amount, other.ProductType)
            == (row.Id, row.Product_id, row.Price, row.Amount, row.ProductType);
    }

    private static void Sheet<T>(ConfigCheck check, string sheet, List<T> rows, Func<T, int> keyOf, Action<T>? more = null)
        where T : IGroupRow
    {
        // Filled row by row and read again after the last one, to find platform groups without the
        // group 201.
        var taken = new HashSet<((int Platform, int Group) Seat, int Key)>();
        check.Each(File, sheet, rows, null, row =>
        {
            row.Serves.Platforms.ForEach(platform => check.Known("platform group", [.. Platforms], platform));
            row.Serves.Groups.ForEach(group =>
                check.Known("group", [.. Enum.GetValues<CommercialUserType>().Cast<int>()], group)
            );
            // Gathered over all seats, so that a row gets this fault once. The loop must not stop
            // at the first hit, or the remaining seats would be missing from the set.
            var replaces = false;
            foreach (var seat in Seats(row))
                if (!taken.Add((seat, keyOf(row))))
                    replaces = true;
            if (replaces)
                check.Fault("replaces an earlier row for the same group");
            more?.Invoke(row);
        });
        check.At($"{File.ResourcePath}, sheet {sheet}");
        foreach (var platform in Platforms)
        {
            // The rows that also serve groups without any.
            var seat = (platform, (int)CommercialUserType.NotPaidWithinRanges);
            // GroupRows.Of falls back to the group 201, so without such a row a group that has
            // none of its own would get null.
            if (!taken.Any(each => each.Seat == seat))
                check.Fault($"has no row for the group 201 of the platform group {platform}");
        }
    }

    /// <summary>Each pair of a platform group and a commercial group that the row is for.</summary>
    private static IEnumerable<(int Platform, int Group)> Seats(IGroupRow row) =>
        from platform in row.Serves.Platforms
        from each in row.Serves.Groups
        select (platform, each);
}
