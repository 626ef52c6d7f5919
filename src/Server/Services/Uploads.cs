/*
 * Stores players' pictures in the database and serves them by address. Put checks a picture, files
 * it under a new name and returns the address; Fetch cuts the name out of such an address and
 * looks it up. Both rely on the same Shelf prefix.
 */
using Protocol.Uploads;
using Server.Calls;
using Server.Data;

namespace Server.Services;

/// <summary>Shared pictures. Everybody who knows a picture's address can download it; other files are refused.</summary>
internal static class Uploads
{
    private const string Shelf = "/files/";
    private const int Kept = 10;
    /// <summary>
    /// 2,097,152 bytes; a file of exactly this size is still accepted.
    /// </summary>
    private const int MaxBytes = 2 << 20;

    /// <summary>
    /// The key is both the file type a request may give and the ending of the stored name. It must
    /// match exactly: "JPG" and "jpeg" are refused.
    /// </summary>
    private static readonly Dictionary<string, (string ContentType, byte[] Start)> Kinds = new()
    {
        ["jpg"] = ("image/jpeg", [0xFF, 0xD8, 0xFF]),
        ["png"] = ("image/png", [0x89, 0x50, 0x4E, 0x47]),
    };

    public static SUploadFile Put(Call call, CUploadFile request)
    {
        if (
            request.File is not { FileData.Length: <= MaxBytes } file
            || !Kinds.TryGetValue(file.FileType, out var kind)
            || !file.FileData.Span.StartsWith(kind.Start)
        )
            throw Refusal.Bad("file: no picture, or too large");

        var name = $"{Keys.New()}.{file.FileType}";
        call.Db.Run($"INSERT INTO uploads VALUES ({name}, {call.Player}, {kind.ContentType}, {file.FileData.ToByteArray()})");
        // A player's eleventh picture removes the oldest, whose address then answers 404.
        call.Db.Run(
            $"""
            DELETE FROM uploads WHERE rowid IN
                (SELECT rowid FROM uploads WHERE player = {call.Player} ORDER BY rowid DESC LIMIT -1 OFFSET {Kept})
            """
        );
        return new() { FileRul = call.Origin + Shelf + name };
    }

    public static ApiReply Fetch(Database db, ApiRequest request)
    {
        var headers = new Dictionary<string, string> { ["x-content-type-options"] = "nosniff" };
        // Another verb or path gives a name that no row has, since Put's names contain a dot, and
        // so leads to the 404.
        var name =
            request.Verb == "GET" && request.Path.StartsWith(Shelf, StringComparison.Ordinal) ? request.Path[Shelf.Length..] : "";
        return db.First($"SELECT type, bytes FROM uploads WHERE name = {name}", row => new ApiReply(
            200,
            row.GetString(0),
            headers,
            (byte[])row[1]
        )) ?? new(404, "text/plain", headers, []);
    }
}
