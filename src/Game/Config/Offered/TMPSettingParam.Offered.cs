/*
 * Opens the fields of a text style to outside code as read-only properties, each returning its
 * field's present value.
 */
namespace Game.Config;

public sealed partial class TMPSettingParam
{
    public string Name => m_name;

    public string MaterialSuffix => m_materialSuffix;

    public float CharacterSpacing => m_characterSpacing;

    public float WordSpacing => m_wordSpacing;

    public float LineSpacing => m_lineSpacing;

    public float ParagraphSpacing => m_paragraphSpacing;
}
