using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Unlocks;

/// <summary>The opening conditions of events and sales.</summary>
public static class UtilsCustom
{
    /// <summary>Whether all conditions hold. One without its number does not.</summary>
    public static bool CheckOpenType(List<int>? openType, List<int>? openTypeParam)
    {
        for (var i = 0; i < openType?.Count; i++)
            if (openTypeParam is null || i >= openTypeParam.Count || !Holds((OpenType)openType[i], openTypeParam[i]))
                return false;
        return true;
    }

    /// <summary>For lists written as "1,3". When one of them is empty there are no conditions.</summary>
    public static bool CheckOpenType(string? openType, string? openTypeParam) =>
        string.IsNullOrEmpty(openType)
        || string.IsNullOrEmpty(openTypeParam)
        || CheckOpenType(StringUtils.StringToIntList(openType), StringUtils.StringToIntList(openTypeParam));

    private static bool Holds(OpenType type, int param) =>
        type switch
        {
            OpenType.PassLevel => CardPassModle.Instance.IsWon(param),
            OpenType.PlayerType => UserUtils.IsOfType(param),
            OpenType.GreaterThanRegisterTime => CommonUtils.SecondsSinceInstall() >= param,
            OpenType.LessThanRegisterTime => CommonUtils.SecondsSinceInstall() <= param,
            OpenType.LessThanLevel => CardPassModle.Instance.CurrentId < param,
            OpenType.SinceLastLogin => CommonUtils.SecondsAway() >= param,
            _ => true,
        };
}
