namespace Server.Content;

/// <summary>One time that something scheduled takes place. The id is the same whenever and wherever it is worked out.</summary>
internal sealed record Run(string Id, long Start, long End, long RewardEnd);
