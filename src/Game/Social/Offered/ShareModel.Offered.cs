/*
 * Fills the app's name into titles, gives the path of the endless mode's picture, and turns a
 * finished upload into a share whose link carries a name and the picture's address.
 */
using Engine.UI;
using Protocol.Uploads;
using static System.Net.WebUtility;

namespace Game.Social;

public sealed partial class ShareModel
{
    public static string APP_NAME => Label.Translate(APP_NAME_KEY);

    /// <summary>
    /// The ordinary and the full-width percent sign both mark the place of the name.
    /// </summary>
    public static string ReplaceAppName(string title) =>
        title.Replace("%NAME", APP_NAME, StringComparison.Ordinal).Replace("％NAME", APP_NAME, StringComparison.Ordinal);

    /// <summary>The picture for the score of an endless mode, which the game does not have.</summary>
    public static string? EndlessScoreShare(int percent, int score, bool isNewRecord) => EndlessPicture;

    public static string? EndlessRankShare(int rankNum) => EndlessPicture;

    private static string? EndlessPicture =>
        GetLocalShareImageSavePath() is { } folder ? Path.Combine(folder, "EndlessShare.jpg") : null;

    /// <summary>
    /// The name and the address are encoded, but extraPara is not, so it has to begin with its own
    /// &amp;.
    /// </summary>
    public void OnUploadImageSuccess(
        SUploadFile reply,
        string imageName,
        string linkUrlName,
        string titleName,
        string title,
        string msg,
        string extraPara = ""
    ) =>
        Share(
            imageName,
            new(title, msg, CombineUrl(linkUrlName, $"name={UrlEncode(titleName)}&imgUrl={UrlEncode(reply.FileRul)}{extraPara}")),
            reply.FileRul,
            null
        );
}
