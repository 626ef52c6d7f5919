using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The system's own message box, for messages when the game cannot start or has ended.</summary>
public static unsafe class MessageBox
{
    private const int LineLength = 70;

    /// <summary>Logs the sentence, shows it and waits until it has been read. Without a screen it is only logged.</summary>
    public static void Show(string title, string sentence)
    {
        Log.Error(sentence);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, Wrap(sentence), null);
    }

    // Some systems' boxes do not break lines by themselves.
    private static string Wrap(string sentence)
    {
        var letters = sentence.ToCharArray();
        var start = 0;
        var space = -1;
        for (var i = 0; i < letters.Length; i++)
        {
            if (letters[i] == ' ')
                space = i;
            if (i - start < LineLength || space < start)
                continue;
            letters[space] = '\n';
            start = space + 1;
        }
        return new(letters);
    }
}
