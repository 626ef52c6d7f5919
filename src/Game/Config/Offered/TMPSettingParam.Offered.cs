namespace Game.Config;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class TMPSettingParam
{
    public string Name => m_name;

    public string MaterialSuffix => m_materialSuffix;

    public float CharacterSpacing => m_characterSpacing;

    public float WordSpacing => m_wordSpacing;

    public float LineSpacing => m_lineSpacing;

    public float ParagraphSpacing => m_paragraphSpacing;
}
