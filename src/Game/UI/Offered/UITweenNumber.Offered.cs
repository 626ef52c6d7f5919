using Game.Common;

namespace Game.UI;

public sealed partial class UITweenNumber
{
    /// <summary>Writes the numbers from now on in a format like "+{0}".</summary>
    public UITweenNumber SetFormatter(string value)
    {
        format = value.Length > 0 ? value : "{0}";
        return this;
    }

    /// <summary>Stops where it is and calls back, if it counts.</summary>
    public void Kill(bool callback)
    {
        var wasCounting = IsCounting;
        Kill();
        if (callback && wasCounting)
            Once.Run(ref onComplete);
    }

    /// <summary>Jumps to the end, if it counts.</summary>
    public void Complete(bool callback = true)
    {
        if (!callback)
            onComplete = null;
        running?.Complete();
    }
}
