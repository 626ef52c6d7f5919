namespace Game.Config;

public sealed partial class TMPSettings
{
    /// <summary>The rows of the language that is shown, until others are set. Those change no label.</summary>
    public TMPSettingParam[] List
    {
        get =>
            field
            ??
            [
                .. RowsOf(
                    LocalizeDefine.Local2Suffix.GetValueOrDefault(
                        LocalizationManager.Instance.GetCurrentLocale(),
                        LocalizeDefine.ENGLISH
                    )
                ),
            ];
        set;
    }
}
