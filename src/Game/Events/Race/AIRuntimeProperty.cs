using Game.Config.Race;
using Sdk.Storage;

namespace Game.Events.Race;

/// <summary>One line of the standings: the player, whose id is 0, or a rival.</summary>
public sealed class AIRuntimeProperty : AIProperty.IRuntimeProrerty
{
    public int GlobalID { get; set; }

    public AIData? Config { get; set; }

    /// <summary>The place, from 1. With equal scores, the one who was ahead stays ahead.</summary>
    public int MyRank { get; set; }

    public int MyScore { get; set; }

    public string MyName { get; set; } = "";

    /// <summary>For <c>UserProfileModel.GetPortraitSprite</c>.</summary>
    public int MyPortrait { get; set; }

    /// <summary>The chance that an attempt scores, in ten-thousandths.</summary>
    public int CompleteRate { get; set; }

    /// <summary>Seconds that an attempt takes.</summary>
    public int CompletionInterval { get; set; }

    /// <summary>Milliseconds gathered towards the next attempt.</summary>
    public long AccumulateInterval { get; set; }

    /// <summary>Up to when the rival has played, in milliseconds since 1970; 0 before the first step.</summary>
    public long LastTime { get; set; }

    /// <summary>Attempts so far.</summary>
    public int CompletionIntervalCount { get; set; }

    public override string ToString() => "";

    internal AIRuntimeProperty Copy() => (AIRuntimeProperty)MemberwiseClone();

    internal void Write(StorageRankAIRuntime saved)
    {
        saved.GlobalID = GlobalID;
        saved.ConfigID = Config?.Id ?? 0;
        saved.MyName = MyName;
        saved.MyPortrait = MyPortrait;
        saved.MyRank = MyRank;
        saved.MyScore = MyScore;
        saved.CompleteRate = CompleteRate;
        saved.CompletionInterval = CompletionInterval;
        saved.AccumulateInterval = AccumulateInterval;
        saved.LastTime = LastTime;
        saved.CompletionIntervalCount = CompletionIntervalCount;
    }

    /// <summary>All but the kind of rival, which the standings look up by its id.</summary>
    internal void Read(StorageRankAIRuntime saved)
    {
        GlobalID = saved.GlobalID;
        MyName = saved.MyName;
        MyPortrait = saved.MyPortrait;
        MyRank = saved.MyRank;
        MyScore = saved.MyScore;
        CompleteRate = saved.CompleteRate;
        CompletionInterval = saved.CompletionInterval;
        AccumulateInterval = saved.AccumulateInterval;
        LastTime = saved.LastTime;
        CompletionIntervalCount = saved.CompletionIntervalCount;
    }
}
