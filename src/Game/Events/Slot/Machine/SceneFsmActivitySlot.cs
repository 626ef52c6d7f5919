/*
 * Runs the slot machine's scene from loading to leaving. Preload loads the pictures and the
 * window's prefab ahead, Enter clears other windows before it opens the machine's panel and starts
 * looping music, and Exit closes the windows before it unloads the atlases.
 */
using Game.Common;
using Game.Frame;
using Game.UI;
using Sdk.Assets;

namespace Game.Events.Slot;

/// <summary>The scene of the slot machine. Its pictures come and go with it.</summary>
public sealed class SceneFsmActivitySlot : FsmState<SceneFsm>, IResPreload
{
    private static readonly string[] Atlases = [SlotActivityModel.Atlas, SlotActivityModel.SymbolAtlas];

    public void Preload()
    {
        foreach (var sprite in Atlases.SelectMany(static name => ResourcesManager.Instance.LoadSpriteAtlas(name)?.Sprites ?? []))
            sprite.Preload();
        UIRoot.LoadPrefab(ActivityUISlotPanel.RES_PATH);
    }

    public override void Enter(object[] args)
    {
        UIManager.Instance.CloseAllWindowsExcludeImportanceWindow(false);
        ActivityUISlotPanel.Open();
        AudioManager.Instance.PlayMusic("slots", loop: true);
    }

    public override void Exit()
    {
        ActivityUISlotPanel.Instance?.CloseWindowWithinUIMgr();
        UIManager.Instance.CloseAllOpenWindows(false);
        // Comes last, since a window still open could be drawing sprites from these atlases.
        Array.ForEach(Atlases, ResourcesManager.Instance.UnloadSpriteAtlasImmediate);
    }
}
