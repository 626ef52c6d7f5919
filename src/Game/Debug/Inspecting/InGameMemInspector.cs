using Engine;

namespace Game.Debug;

/// <summary>Switches the look into the memory on and off.</summary>
public static class InGameMemInspector
{
    private const string Name = "Framework.InGameMemInspector";

    public static bool On
    {
        get => Root.TryFind(Name) is not null;
        set
        {
            if (!value)
                Root.TryFind(Name)?.Destroy();
            else if (!On)
                new GameObject(Name).Add<MBCodeMemInspector>();
        }
    }
}
