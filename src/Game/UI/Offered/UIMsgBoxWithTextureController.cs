/*
 * Shows a message with a title, one answer button and a picture. Popup opens it through UIManager
 * with the info as argument, OnOpenWindow fills the nodes from that, and Answer closes it with the
 * callback of the clicked button. Opening tells OnPanelTakesScreen and closing tells
 * OnPanelLeavesScreen, so listeners depend on the two staying paired.
 */
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Frame;
using Sdk.Assets;

namespace Game.UI;

/// <summary>A message with a picture. The home screen makes room for it.</summary>
[WindowPath(UINameConst.UIMsgBoxWithTexture)]
public sealed class UIMsgBoxWithTextureController : UIWindow
{
    private PopupInfo info = new();

    public override bool IsLocked => !info.showClose;

    protected override string Body => "BaseBoard";

    public static void Popup(PopupInfo? info)
    {
        if (info is not null)
            UIManager.Instance.OpenWindow<UIMsgBoxWithTextureController>(UIWindowType.PopupTip, info);
    }

    protected override void PrivateAwake()
    {
        BindClick("BaseBoard/ButtonGroup/GoLevelButton", () => Answer(info.onButtonOk));
        // This window binds no cancel button, so the cross is what leads to onButtonCancel.
        BindClick("BaseBoard/CloseButton", () => Answer(info.onButtonCancel));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (Optional<PopupInfo>(objs, 0) is { } given)
            info = given;
        GetItem("BaseBoard/Ribbon").Active = info.title.Length > 0;
        GetItem<Label>("BaseBoard/TitleText").Key = info.title;
        GetItem<Label>("BaseBoard/DescriptionText").Key = info.content;
        GetItem<Label>("BaseBoard/ButtonGroup/GoLevelButton/Text").Key = info.txtOk ?? UIMsgBoxController.COMMON_BUTTON_OK;
        GetItem("BaseBoard/CloseButton").Active = info.showClose;
        // A sprite given directly wins over one found by name; with neither, the image keeps the
        // sprite it has.
        if ((info.picture ?? Picture()) is { } picture)
            GetItem<Image>("BaseBoard/Icons/Golds").Sprite = picture;
        EventDispatcher.Tell(EventEnum.OnPanelTakesScreen);
    }

    protected override void OnCloseWindow(bool destroy) => EventDispatcher.Tell(EventEnum.OnPanelLeavesScreen);

    private void Answer(Action? callback)
    {
        if (!IsClosing)
            Close(callback);
    }

    /// <summary>
    /// A filled imgPath decides alone: if its load yields null, the atlas is not tried. The atlas
    /// needs both names, so atlasName with an empty imgName gives null.
    /// </summary>
    private Sprite? Picture() =>
        info.imgPath.Length > 0 ? Resources.Load<Sprite>(info.imgPath)
        : info.atlasName.Length > 0 && info.imgName.Length > 0
            ? ResourcesManager.Instance.GetSpriteVariant(info.atlasName, info.imgName)
        : null;
}
