namespace Sdk.Network;

// Messages in JSON; the fields have the names of its keys.

/// <summary>Whether a reward was taken.</summary>
public sealed class ClaimRewards
{
    public string id = "";
    public bool status;
}

/// <summary>A player's complaint, the reply to it, and her device.</summary>
public sealed class ComplainMsg
{
    public string _id = "";
    public string updateAt = "";
    public string createdAt = "";
    public string user_message = "";
    public string reply_message = "";
    public string email = "";
    public string PT = "";
    public string LevelId = "";
    public string FBID = "";
    public string FBName = "";
    public string DeviceModule = "";
    public string OSVersion = "";
    public string CPU = "";
    public string MemorySize = "";
    public string _serverDate = "";
    public float IAP;
    public int sourceType;
    public int PID;
    public int __v;
    public long _svrTs;
}

/// <summary>A letter with a gift.</summary>
public sealed class LetterRewards
{
    public string _id = "";
    public string updatedAt = "";
    public string createdAt = "";
    public int playerId;
    public int type;
    public int status;
    public int __v;
    public RewardContent content = new();
    public Info info = new();

    public sealed class RewardContent
    {
        public int energy;
        public int diamond;
        public int coin;
    }

    public sealed class Info
    {
        public string title = "";
        public string message = "";
    }
}
