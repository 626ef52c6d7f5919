using Engine;
using Engine.UI;
using Game.Common;
using Game.Rooms.Graphics;
using Game.UI;

namespace Game.Rooms;

/// <summary>The plan of a finished room gets its stamp and makes way for the show. The window stays, unseen, to keep fingers off.</summary>
[WindowPath(UINameConst.UIHomeComplete)]
public sealed class UIHomeCompleteController : UIWindow
{
    /// <summary>The room cannot be seen at this moment.</summary>
    public Action? OnStartDisappear { get; set; }

    /// <summary>The room can be seen again.</summary>
    public Action? OnEnd { get; set; }

    public override bool IsLocked => true;

    public void InitBluePrint(int roomResId)
    {
        if (RoomGraphic.GetRoomBluePrintSprite(roomResId) is { } plan) GetItem<Image>("Root/Plan").Sprite = plan;
    }

    [ClipCall]
    public void StartDisappear() => OnStartDisappear?.Invoke();

    [ClipCall]
    public void End() => OnEnd?.Invoke();

    protected override void PrivateAwake() => isPlayDefaultOpenAudio = PopsIn = false;

    protected override void OnCloseWindow(bool destroy) => GetItem<Image>("Root/Plan").Sprite?.Release();

    [ClipCall]
    private void Sound(string name) => AudioManager.Instance.PlaySound(name);
}
