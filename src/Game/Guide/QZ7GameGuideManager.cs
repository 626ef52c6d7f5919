using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config.General;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Guide;

/// <summary>
/// Features ask here for their lessons when they are due. One that has no row or no window, or was learned before, is
/// passed over: nothing ever waits for it.
/// </summary>
public sealed class QZ7GameGuideManager : Singletion<QZ7GameGuideManager>
{
    public const string Window = "CardCommonUI/Prefabs/GameGuidePanel";

    private static readonly string[] HomeWindows = [UINameConst.UIMainGroup, UINameConst.UIDecorationMain, UINameConst.UICurrencyGroup];

    private static StorageSolitaire Saved => StorageManager.Instance.GetStorage<StorageSolitaire>();

    /// <summary>Called with each lesson that ends.</summary>
    public event Action<QZ7GameGuideType>? Ended;

    public bool IsRunning { get; private set; }

    /// <summary>Whether the player is still new enough for lessons.</summary>
    public bool IsGuide => Saved.CurrentSolitaireLevel < CardPassModle.GetNormalPassFinalLevel();

    public GuideConfig? GetGuideConfig(QZ7GameGuideType guide) => GameGuideModel.Instance.GetTableGuideConfigById((int)guide);

    /// <summary>Whether the lesson can be given now.</summary>
    public bool CheckDoGuide(QZ7GameGuideType guide) =>
        GetGuideConfig(guide) is { } row && IsAllowed(row) && GetState(guide) != QZ7GuideState.Over && WindowClasses.Find(Window) is not null;

    /// <summary>The same for a lesson that follows another.</summary>
    public bool CheckDoGuide(QZ7GameGuideType guide, QZ7GameGuideType front) => GetState(front) == QZ7GuideState.Over && CheckDoGuide(guide);

    /// <summary>The same on the home screen, while nothing lies over it.</summary>
    public bool CheckDoMainUIGuide(QZ7GameGuideType guide) => CheckDoGuide(guide) && UIManager.Instance.OnlyThisUIOpen(HomeWindows);

    /// <summary>Gives the lesson if it can be given; true when it was.</summary>
    public bool DoGuide(QZ7GameGuideType guide)
    {
        if (!CheckDoGuide(guide)) return false;
        IsRunning = true;
        UIManager.Instance.OpenWindow(Window, GetGuideConfig(guide)!);
        return true;
    }

    public bool DoGuide(QZ7GameGuideType guide, QZ7GameGuideType front) => GetState(front) == QZ7GuideState.Over && DoGuide(guide);

    public void EndGuide(QZ7GameGuideType guide)
    {
        SetState(guide, QZ7GuideState.Over);
        IsRunning = false;
        Ended?.Invoke(guide);
    }

    public QZ7GuideState GetState(QZ7GameGuideType guide) =>
        GetGuideConfig(guide) is null ? QZ7GuideState.Lock : (QZ7GuideState)Saved.GuideData.GetValueOrDefault((int)guide);

    public void SetState(QZ7GameGuideType guide, QZ7GuideState state)
    {
        if (GetGuideConfig(guide) is not null) Saved.GuideData[(int)guide] = (int)state;
    }

    /// <summary>Forgets that the lesson was given.</summary>
    public void ClearGuide(QZ7GameGuideType guide) => Saved.GuideData.Remove((int)guide);

    /// <summary>Whether a lesson is on the screen.</summary>
    public bool CheckGuideIsRunning() => IsRunning && UIManager.Instance.IsWindowOpen(Window);

    public void CloseGameGuideWindow()
    {
        if (!UIManager.Instance.IsWindowOpen(Window)) return;
        UIManager.Instance.CloseWindow(Window, false);
        IsRunning = false;
    }

    // A lesson about one level is given nowhere but there.
    private static bool IsAllowed(GuideConfig row) => row.Condition1 != (int)GameGuideConditionTypeEnum.CardPassStart
        || UIManager.Instance.GetOpenedWindowByPath<CardPassWindows>(CardPassCtrl.Window) is not { Level: { } level } || level.Pass.Id == row.Param1;
}
