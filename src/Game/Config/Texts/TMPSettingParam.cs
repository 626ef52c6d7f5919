using Engine.Drawing;

namespace Game.Config;

/// <summary>The spacing of one text style in one language, named as "LocaleFont_En SDF title".</summary>
public sealed partial class TMPSettingParam
{
    public string m_name = "";
    public string m_materialSuffix = ""; // unread
    public float m_characterSpacing;
    public float m_wordSpacing;
    public float m_lineSpacing;
    public float m_paragraphSpacing;

    public TextSpacing Spacing => new(m_characterSpacing, m_wordSpacing, m_lineSpacing, m_paragraphSpacing);
}
