namespace Server.Content;

/// <summary>One run of a scheduled event. Its id is the same whenever it is computed.</summary>
internal sealed record Run(string Id, long Start, long End, long RewardEnd);
