namespace Sdk.Network;

// Messages in JSON; the fields are named as its keys.

/// <summary>Whether a reward was taken.</summary>
public sealed class ClaimRewards
{
    public string id = "";
    public bool status;
}

/// <summary>A player's complaint, its reply, and her device.</summary>
public sealed class ComplainMsg
{
    public string _id = "", updateAt = "", createdAt = "", user_message = "", reply_message = "", email = "";
    public string PT = "", LevelId = "", FBID = "", FBName = "", DeviceModule = "", OSVersion = "";
    public string CPU = "", MemorySize = "", _serverDate = "";
    public float IAP;
    public int sourceType, PID, __v;
    public long _svrTs;
}

/// <summary>A letter with a gift.</summary>
public sealed class LetterRewards
{
    public string _id = "", updatedAt = "", createdAt = "";
    public int playerId, type, status, __v;
    public RewardContent content = new();
    public Info info = new();

    public sealed class RewardContent
    {
        public int energy, diamond, coin;
    }

    public sealed class Info
    {
        public string title = "", message = "";
    }
}
