using System.Collections;
using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.Hotel;

namespace Game.UI;

public static partial class CommonUtils
{
    /// <summary>Bumps a booster that was just bought.</summary>
    public static void TweenBuyBoost(GameObject node) =>
        Tweens.Sequence(node).Append(node.ScaleTo(1.2f, 0.1f)).Append(node.ScaleTo(1, 0.05f));

    /// <summary>Adds an action that runs at the end of the click's frame; no other press counts until the next one.</summary>
    public static void AddClickListener(Button button, Action action) =>
        button.Clicked += () =>
        {
            var root = UIRoot.Instance;
            root.Shield.Active = true;
            root.StartRoutine(Run());

            IEnumerator Run()
            {
                yield return Wait.EndOfFrame;
                if (button)
                    action.Run();
                yield return null;
                root.Shield.Active = false;
            }
        };

    /// <summary>Counts a label from one number to another, with ticking coins; it stays as it is when both are the same.</summary>
    public static void SetCurrencyChangeAnimation(
        Label textContent,
        int startValue,
        int endValue,
        float duration,
        Action? finishCB = null,
        bool isPlaySound = true
    )
    {
        if (startValue == endValue)
        {
            textContent.Node.Get<UITweenNumber>()?.Kill();
            finishCB?.Invoke();
            return;
        }
        var counter = UITweenNumber.Create(textContent, endValue, duration, finishCB, startValue);
        if (isPlaySound)
            counter.WithSound();
    }

    /// <summary>Puts a node into another one's middle, upright and in its own size, if there are both.</summary>
    public static void AddChild(GameObject? parent, GameObject? obj)
    {
        if (!parent || !obj)
            return;
        obj.SetParent(parent);
        obj.Position = Vector2.Zero;
        obj.Rotation = 0;
        obj.Scale = Vector2.One;
    }

    public static void DestroyAllChildren(GameObject rootTransform) => rootTransform.DestroyChildren();

    /// <summary>The component of a node, added when the node has none.</summary>
    public static T TryAddComponent<T>(GameObject go)
        where T : Component, new() => go.GetOrAdd<T>();

    /// <summary>A point of the window (pixels from the lower left) in a node's own coordinates.</summary>
    public static Vector2 ScreenToCanvasPos(GameObject parent, Vector2 screenPos) =>
        parent.FromCanvas(Camera.Of(parent).ScreenToCanvas(screenPos));

    /// <summary>A point of the world, seen by a camera, in a node's own coordinates.</summary>
    public static Vector2 WorldToCanvasPos(GameObject parent, Vector2 world, Camera? seenBy = null) =>
        ScreenToCanvasPos(parent, (seenBy ?? Camera.Interface).WorldToScreen(world));

    /// <summary>Whether a point of the world lies in the picture.</summary>
    public static bool CheckObjectInScene(Vector2 worldPos, Camera? seenBy = null)
    {
        var at = (seenBy ?? Camera.Interface).WorldToScreen(worldPos);
        return at.X >= 0 && at.Y >= 0 && at.X <= Screen.Size.X && at.Y <= Screen.Size.Y;
    }

    /// <summary>
    /// How far a sideways list is scrolled, 0 to 1, when a point of the node stands in its middle: the left edge (alignment 0),
    /// the right one (1), or one between.
    /// </summary>
    public static float CalculateHorizontalNormalizedPosition(ScrollView scrollRect, GameObject target, float alignment = 0.5f)
    {
        if (scrollRect.Content is not { } content)
            return 0;
        var view = scrollRect.Node.Size.X;
        var room = content.Size.X - view;
        var anchor =
            content.FromCanvas(Vector2.Transform(target.RectMin + target.Size * new Vector2(alignment, 0.5f), target.ToCanvas))
            - content.RectMin;
        return room <= 0 ? 0 : Math.Clamp((anchor.X - view / 2) / room, 0, 1);
    }

    /// <summary>Counts by id, from two columns of a table; null without both. A repeated id keeps its last count.</summary>
    public static Dictionary<int, int>? RewardDoubleListToDictionary(IReadOnlyList<int>? idList, IReadOnlyList<int>? valueList)
    {
        if (idList is null || valueList is null)
            return null;
        var rewards = new Dictionary<int, int>();
        for (var i = 0; i < idList.Count; i++)
            rewards[idList[i]] = valueList[i];
        return rewards;
    }

    public static int GetSubLevelFromLevelId(int levelid) => levelid % 10;

    /// <summary>Seconds from 1970 to the player's next midnight, both as her own clock shows them.</summary>
    public static long GetLocalTomorrowTimestamp() => ConvertDateTimeToTimeStamp(Local(Host.Clock()).Date.AddDays(1)) / 1000;

    /// <summary>The player's midnight before a moment; both in milliseconds since 1970, universal time.</summary>
    public static long ConvertUTCTimeToLocalZeroUTCTime(long utc) =>
        Sdk.Core.Utils.GetTimeStamp(Local(DateTime.UnixEpoch.AddMilliseconds(utc)).Date);

    /// <summary>A date without a zone, from milliseconds since 1970.</summary>
    public static DateTime ConvertFromUnixTimestamp(ulong timestamp) =>
        DateTime.SpecifyKind(Frame.TimeUtils.GetDateTime(timestamp), DateTimeKind.Unspecified);

    /// <summary>Reads "RRGGBBAA"; colours that are left out are 0, and it is solid unless it says otherwise.</summary>
    public static Color HexToColor(string hex) => Color.Parse(hex.PadRight(6, '0').PadRight(8, 'F')[..8]);

    /// <summary>A field of a clock: "07".</summary>
    public static string ConvertDateNumber(int number) => number.ToString("D2", CultureInfo.InvariantCulture);

    public static string FirstCharToUpper(string str) => VrUtils.FirstCharToUpper(str);

    public static int ToInt32(string? str, int defaultValue) =>
        int.TryParse(str, CultureInfo.InvariantCulture, out var number) ? number : defaultValue;

    /// <summary>Reads "[3,7]"; anything else throws.</summary>
    public static void GetStartAndEndValue(string valueStr, out int start, out int end)
    {
        var numbers = valueStr.Replace("[", "", StringComparison.Ordinal).Replace("]", "", StringComparison.Ordinal);
        if (numbers.Split(',') is not [var first, var second, ..])
            throw new FormatException($"'{valueStr}' is no range");
        start = int.Parse(first, CultureInfo.InvariantCulture);
        end = int.Parse(second, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Shows an item and how many of it: "x3", "x2-x5", or a time for endless energy. An unknown item has no picture.
    /// </summary>
    public static void SetRewardIconAndCount(
        Image? iconNode,
        int rewardID,
        int rewardMin,
        Label? countNode,
        bool useNativeSize = false,
        int rewardMax = 0,
        string prefix = "x"
    )
    {
        if (iconNode is not null)
        {
            ShowItemIcon(iconNode, rewardID);
            if (useNativeSize)
                iconNode.SetNativeSize();
            iconNode.Node.Scale = Vector2.One;
        }
        if (countNode is null)
            return;
        var text = Amount(rewardMin);
        countNode.Text = rewardMin < rewardMax ? $"{text}-{Amount(rewardMax)}" : text;
        countNode.Node.Active = true;

        string Amount(int count) => IsEndless(rewardID) ? GetInfinityEnergyNumText(count) : $"{prefix}{count}";
    }

    /// <summary>The same.</summary>
    public static void SetRewardIconAndCountAuto(
        Image? iconNode,
        int rewardID,
        int rewardMin,
        Label? countNode,
        bool useNativeSize = false,
        int rewardMax = 0,
        string prefix = "x"
    ) => SetRewardIconAndCount(iconNode, rewardID, rewardMin, countNode, useNativeSize, rewardMax, prefix);

    /// <summary>
    /// A routine that plays a clip and, when its time is over, a second one and the action. With neither it does not wait.
    /// </summary>
    public static IEnumerator PlayAnimation(
        Animator? animator,
        string playAnimName,
        string endAnimName = "",
        Action? action = null
    )
    {
        if (!animator)
            yield break;
        animator.Play(playAnimName);
        if (endAnimName.Length == 0 && action is null)
            yield break;
        yield return Wait.Seconds(GetAnimTime(animator, playAnimName));
        if (animator && endAnimName.Length > 0)
            animator.Play(endAnimName);
        action?.Invoke();
    }

    /// <summary>Adds the entries that the first dictionary lacks, if there are both.</summary>
    public static void Merge<TKey, TValue>(Dictionary<TKey, TValue>? first, IReadOnlyDictionary<TKey, TValue>? second)
        where TKey : notnull
    {
        if (first is null || second is null)
            return;
        foreach (var (key, value) in second)
            first.TryAdd(key, value);
    }

    /// <summary>Whether the store knows that the player owns the lasting product of a row.</summary>
    public static bool HasProduct(int shopId) => HasProduct(HotelConfigManager.Instance.GetShopConfig(shopId));

    /// <summary>A hotel level's id is its map's, times 1000, and its place there.</summary>
    public static int GetMapIdByLevelId(int levelid) => levelid / 1000;
}
