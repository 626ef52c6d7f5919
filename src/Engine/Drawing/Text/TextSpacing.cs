namespace Engine.Drawing;

/// <summary>Room added after each letter, word, line and paragraph, in hundredths of the letters' size.</summary>
public readonly record struct TextSpacing(float Character, float Word, float Line, float Paragraph);
