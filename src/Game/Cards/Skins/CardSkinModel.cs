using Engine.Drawing;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Skins;

/// <summary>Which skins the player owns, and which the two sides of her cards wear.</summary>
public sealed partial class CardSkinModel : Manager<CardSkinModel>
{
    /// <summary>From this level on the chooser is offered.</summary>
    public const int START_LEVEL = 20022;

    public static readonly IReadOnlyList<CardSkinType> SkinTypes = [CardSkinType.Front, CardSkinType.Back];

    public static readonly IReadOnlyDictionary<CardSkinType, int> FallbackSkins = new Dictionary<CardSkinType, int>
    {
        [CardSkinType.Front] = 1,
        [CardSkinType.Back] = 2,
    };

    public SkinSource Source { get; set; } = new();

    private static List<CardSkin> Rows => QZ7CfgGameConfigManager.Instance.CardSkinList;

    public static CardSkin? Find(int skinId) => Rows.Find(row => row.Id == skinId);

    /// <summary>The id of the level that the player must reach for the skin; null for one that comes another way.</summary>
    public static int? PassIdOf(CardSkin skin) =>
        skin is { UnlockType: (int)CardSkinUnlockType.Level, UnlockParameters: [var passId, ..] } ? passId : null;

    /// <summary>Gives a new player the free skins; the first of each side is put on.</summary>
    public void Init()
    {
        if (GetOwnedSkins().Count > 0)
            return;
        foreach (var row in Rows.Where(static row => row.UnlockType == (int)CardSkinUnlockType.Original))
        {
            AddSkin(row, null);
            if (GetCurrentSkinIdByType((CardSkinType)row.SideType) <= 0)
                UseSkin(row.Id);
        }
        StartDownloadAllSkins();
    }

    // Asked for each time: another save may have replaced this one.
    public StorageCardSkin GetStorage() => StorageManager.Instance.GetStorage<StorageHotel>().CardSkinData;

    public int GetCurrentSkinIdByType(CardSkinType type) =>
        type switch
        {
            CardSkinType.Front => GetStorage().FrontId,
            CardSkinType.Back => GetStorage().BackId,
            _ => 0,
        };

    /// <summary>The skin that this side of the cards wears.</summary>
    public CardSkin? WornOn(CardSkinType side) => Find(GetCurrentSkinIdByType(side));

    public IList<int> GetOwnedSkins() => GetStorage().OwnSkins;

    public bool OwnSkin(int skinId) => GetOwnedSkins().Contains(skinId);

    public bool OwnsItem(int itemId) => Rows.Exists(row => row.ItemId == itemId && OwnSkin(row.Id));

    /// <summary>The skins of a side, the player's own first.</summary>
    public List<CardSkin> SkinsOf(CardSkinType type) => [.. HersFirst.Where(row => row.SideType == (int)type)];

    /// <summary>Whether there is anything to choose, or to look forward to.</summary>
    public bool ShouldShow() => HasChoice || CardPassModle.Instance.IsReached(START_LEVEL);

    public bool HasChoice => GetOwnedSkins().Count > SkinTypes.Count;

    public bool UseSkin(int skinId) => Find(skinId) is { } row && UseSkin((CardSkinType)row.SideType, skinId);

    public bool UseSkin(CardSkinType type, int skinId)
    {
        if (type == CardSkinType.Front)
            GetStorage().FrontId = skinId;
        else if (type == CardSkinType.Back)
            GetStorage().BackId = skinId;
        else
            return false;
        SolitaireBIManager.Instance.SendGameEvent("GameEventCardChoose", extras: ("card_id", $"{skinId}"));
        Tell();
        return true;
    }

    public bool AddSkin(int skinId) => AddSkin(Find(skinId), null);

    public bool AddSkinWithItemId(int itemId, ItemChangeReasonArgs? args) =>
        AddSkin(Rows.Find(row => row.ItemId == itemId), args);

    /// <summary>False for a skin that the player has already.</summary>
    public bool AddSkin(CardSkin? cfg, ItemChangeReasonArgs? args)
    {
        if (cfg is null || OwnSkin(cfg.Id))
            return false;
        GetOwnedSkins().Add(cfg.Id);
        if (ItemChangeReasonArgs.Copy(args) is { } told)
        {
            told.extras["skin_id"] = $"{cfg.Id}";
            SolitaireBIManager.Instance.SendItemChangeEvent("Card", 1, 1, told);
        }
        Tell();
        return true;
    }

    /// <summary>Gives the player the skins whose level she has reached, and returns the new ones.</summary>
    public List<CardSkin> AddEarnedSkins()
    {
        var added = new List<CardSkin>();
        foreach (var row in Rows)
        {
            if (PassIdOf(row) is not { } passId || !CardPassModle.Instance.IsReached(passId))
                continue;
            var isNew = AddSkin(row, null);
            if (isNew)
                added.Add(row);
        }
        return added;
    }

    public Sprite? GetSpecialIcon(int skinId) => Find(skinId) is { } row ? Sprites.Get(row.SpecialIcon) : null;

    public void ClearData() => GetStorage().Clear();

    public bool IsSkinResOk(int skinId) => Find(skinId) is { } row && Source.Has(row);

    public IEnumerable<CardSkin> CurrentSkins => SkinTypes.Select(WornOn).OfType<CardSkin>();

    /// <summary>Makes sure that no level begins with cards that cannot be drawn.</summary>
    public void BeforeEnterPass()
    {
        foreach (var type in SkinTypes)
            if (!IsSkinResOk(GetCurrentSkinIdByType(type)))
                FallbackOwnSkin(type);
    }

    public void FallbackOwnSkin(CardSkinType type) => UseSkin(type, FallbackSkins[type]);

    public void StartDownloadSkin(int skinId, Action<bool>? callback = null)
    {
        if (Find(skinId) is not { } row || Source.Has(row))
        {
            callback?.Invoke(IsSkinResOk(skinId));
            return;
        }
        Source.Fetch(row, arrived =>
        {
            if (arrived)
                Tell();
            callback?.Invoke(arrived);
        });
    }

    public void StartDownloadAllSkins()
    {
        foreach (var row in HersFirst)
            StartDownloadSkin(row.Id);
    }

    private IEnumerable<CardSkin> HersFirst => Rows.OrderBy(row => !OwnSkin(row.Id)).ThenBy(static row => row.Id);

    private static void Tell() => EventDispatcher.Queue(EventEnum.OnCardSkinUpdate);
}
