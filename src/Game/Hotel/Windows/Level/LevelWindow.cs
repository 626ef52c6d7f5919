using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>A window over a hotel level. It takes one answer, and goes when the level does.</summary>
public abstract class LevelWindow : UIWindow
{
    // Answers count after this time, because the player may still have been tapping guests.
    private const float ReadyAfter = 0.4f;

    protected static IHotelLevel Level => HotelWindows.Level;

    /// <summary>The coins that the level has brought the player. Only the record for the statistics keeps them.</summary>
    protected static int Paid => (int)GameBIManager.Instance.LevelInfo.Coin;

    protected bool IsAnswered { get; private set; }

    protected override void AddEventListener() => AddEvent<UIWindow, bool>(EventEnum.OnCloseWindow, (closed, destroyed) =>
        {
            if (closed is HotelGameUIController && destroyed)
                CloseWindowWithinUIMgr();
        });

    /// <summary>Pops in, which windows beside the stack do not do by themselves.</summary>
    protected void Appear()
    {
        HotelUtils.SetUIBgTheme(
            Node.TryFind("Root/BGGroup"),
            HotelMapModel.Instance.GetActivityMapType(ClientMgr.Instance.CurMapId)
        );
        if (UIManager.ShowUIPushToStack(m_WindowType))
            return;
        var all = Node.GetOrAdd<Group>();
        all.Alpha = 0;
        all.Interactable = false;
        Node.FadeTo(1, 0.12f);
        CommonUtils.TweenOpen(GetItem("Root"));
        Tweens.Delay(ReadyAfter, () => all.Interactable = true, Node).SetReal();
    }

    /// <summary>Does what the player chose and pops out; a second choice counts for nothing.</summary>
    protected void Answer(Action choice)
    {
        if (IsAnswered)
            return;
        IsAnswered = true;
        choice();
        Close();
    }
}
