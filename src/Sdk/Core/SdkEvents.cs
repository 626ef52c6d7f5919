namespace Sdk.Core;

// What the services tell the game through the EventManager.

/// <summary>The player signed in.</summary>
public sealed record LoginEvent;

/// <summary>The player signed in on another device, and is signed out here.</summary>
public sealed record AccountLoginOtherDeviceEvent;

/// <summary>The server has made a profile for this player.</summary>
public sealed record ProfileCreatedEvent;

/// <summary>The server's profile has arrived.</summary>
public sealed record ProfileFetchedEvent;

/// <summary>The server's profile took the place of the local one; Clear when it belongs to nobody yet.</summary>
public sealed record ProfileReplacedEvent(bool Clear);

/// <summary>Local and server's profile agree again; Server when the server's was taken.</summary>
public sealed record ProfileResolvedEvent(bool Server);

/// <summary>Another version of the program has opened this save.</summary>
public sealed record NativeVersionChanged(string OldVersion, string NewVersion);

/// <summary>A download went on: "finish", or the error that stopped it.</summary>
public sealed record DownloadFileEvent(string Name, string Stage, int BytesDownloaded, string Data);

/// <summary>The disk is full.</summary>
public sealed record DiskFullEvent;
