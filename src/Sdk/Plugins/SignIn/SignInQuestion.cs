using Protocol;

namespace Sdk.Plugins;

/// <summary>
/// A stand-in service asks who the player is. It is answered once: with her account, or with null when she would rather not.
/// </summary>
public sealed record SignInQuestion(string Service, Action<StandInAccount?> Answer);
