namespace Game.Debug;

/// <summary>
/// The rows behind <see cref="GUITools"/>, which an editor could draw in its own way. Each field answers with its value after what
/// the developer did in this pass.
/// </summary>
public interface IGUITools
{
    bool Foldout(bool foldout, string content);

    void LabelField(string label);

    void LabelField(string label, string label2);

    int IntField(string label, int value);

    long LongField(string label, long value);

    Enum EnumMaskField(string label, Enum enumValue);

    Enum EnumPopup(string label, Enum enumValue);

    string TextField(string text);

    string? TextField(string label, string? text);

    /// <summary>A text field that answers at every key.</summary>
    string SearchField(string label, string text) => TextField(label, text) ?? "";

    object? ObjectField(object? obj, Type objType);

    bool Toggle(string label, bool value);

    float FloatField(string label, float value);

    double DoubleField(string label, double value);

    void SetLabelWidth(int labelWidth);

    int GetIndentLevel();

    IDisposable Indent();
}
