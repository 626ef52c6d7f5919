using Protocol;

namespace Sdk.Plugins;

/// <summary>
/// A stand-in service asks the player for her account. It is called back once: with the account, or with null when she declines.
/// </summary>
public sealed record SignInQuestion(string Service, Action<StandInAccount?> Answer);
