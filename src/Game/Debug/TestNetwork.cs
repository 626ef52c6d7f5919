#if DEBUG
using System.Text.Json.Nodes;
using Engine;
using Game.Frame;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>
/// Single calls to the server, with their answers in the log. It is in no player's build, and takes its credentials from the
/// environment.
/// </summary>
public sealed class TestNetwork : Singletion<TestNetwork>
{
    public const string SecretVariable = "PELICAN_TEST_SECRET";
    public const string TokenVariable = "PELICAN_TEST_SOCIAL_TOKEN";

    private const string DeviceId = "hello";
    private const string HasSave = "There is a save";

    private string refreshToken = "";

    public static DebugCfg[] Commands() =>
        [
            new("Test a sign-in", static (_, _) => Instance.Login()),
            new("Test its renewal", static (_, _) => Instance.RefreshLogin()),
            new("Test fetching the save", static (_, _) => Instance.GetProfile()),
            new("Test binding an account", static (_, _) => Instance.FacebookTest()),
            new("Test the save's text", static (_, _) => Instance.StorageTest()),
            new("Test the player id", static (_, _) => Instance.PlayerIdTest()),
            new("Test a receipt", static (_, _) => Instance.TestJson()),
        ];

    public static string getPurchaseToken(string receipt) => Read(receipt, "purchaseToken");

    public static string getProductId(string receipt) => Read(receipt, "productId");

    public static string getReceipt(string purchaseToken, string productId) =>
        Wrap(
            "Payload",
            Wrap("json", new JsonObject { ["purchaseToken"] = purchaseToken, ["productId"] = productId }.ToJsonString())
        );

    public void Login() =>
        SignIn(
            new()
            {
                DeviceId = DeviceId,
                Checksum = new BodyCodec(Setting(SecretVariable)).LoginChecksum(DeviceId),
                Platform = Platform.Facebook,
            }
        );

    public void RefreshLogin() =>
        SignIn(
            new()
            {
                DeviceId = DeviceId,
                RefreshToken = refreshToken,
                Platform = Platform.Facebook,
            }
        );

    public void GetProfile() =>
        APIManager.Instance.Send<CGetProfile, SGetProfile>(
            new(),
            static _ => Log.Info(HasSave),
            (code, text, _) =>
            {
                // The server's way to show a save of another version than ours.
                if (code == ErrorCode.ProfileVersionConflictionError)
                    Log.Info(HasSave);
                else
                    Tell(code, text);
                if (code == ErrorCode.ProfileNotExistsError)
                    UpdateProfile();
            }
        );

    public void UpdateProfile() =>
        APIManager.Instance.Send<CUpdateProfile, SUpdateProfile>(
            new() { Profile = new() { Json = Wrap("hello", "world") } },
            null,
            null
        );

    public void FacebookTest() =>
        APIManager.Instance.Send<CBindFacebook, SBindFacebook>(
            new() { FacebookToken = Setting(TokenVariable) },
            static _ => Log.Info("The account is bound"),
            static (code, text, _) => Tell(code, text)
        );

    /// <summary>The statistics have no call of their own to try.</summary>
    public void BiTest() { }

    public void StorageTest() => Log.Info(StorageManager.Instance.ToJson());

    public void PlayerIdTest()
    {
        const ulong Id = 123456;
        Log.Info($"{Id} {Utils.PlayerIdToString(Id)} {Utils.StringToPlayerId(Utils.PlayerIdToString(Id))}");
    }

    public void TestJson()
    {
        var receipt = getReceipt("sample", "coins_1");
        Log.Info($"{getPurchaseToken(receipt)} {getProductId(receipt)}");
    }

    private void SignIn(CLogin request) =>
        APIManager.Instance.Send<CLogin, SLogin>(
            request,
            reply =>
            {
                refreshToken = reply.RefreshToken;
                GetProfile();
            },
            static (code, text, _) => Tell(code, text)
        );

    private static void Tell(ErrorCode code, string text) => Log.Info($"{code}: {text}");

    private static string Setting(string variable) =>
        Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value
            ? value
            : throw new FormatException($"Set {variable} in the environment first.");

    private static string Wrap(string member, string text) => new JsonObject { [member] = text }.ToJsonString();

    private static string Unwrap(string text, string member) => $"{JsonNode.Parse(text)?[member]}";

    private static string Read(string receipt, string member) => Unwrap(Unwrap(Unwrap(receipt, "Payload"), "json"), member);
}
#endif
