namespace Engine;

/// <summary>Everything the game loads by path: window trees, sprites, texts, sounds. Letter case and doubled slashes do not matter.</summary>
public static class Resources
{
    /// <summary>Loads and keeps a <see cref="GameObject"/> template, a <see cref="Drawing.Sprite"/> or a text (string); null and one log line when missing.</summary>
    public static T? Load<T>(string path) where T : class => null;

    /// <summary>True when there is such a resource.</summary>
    public static bool Has<T>(string path) where T : class => false;

    /// <summary>Forgets a kept resource, so that the next load reads it anew.</summary>
    public static void Release(string path) { }
}
