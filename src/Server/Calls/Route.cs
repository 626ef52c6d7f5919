using Google.Protobuf;

namespace Server.Calls;

/// <summary>One endpoint and who answers it.</summary>
internal sealed record Route(string Name, APIEntry Entry, Func<Call, IMessage, IMessage> Answer)
{
    // The endpoints that may pack are those with saves, pictures and batches. All others carry a few words.
    private const int SmallBody = 64 << 10;

    // Each element of a list is one. The longest list of the game is a batch of 128 events.
    private const int MostFields = 1024;

    public IMessage Read(BodyCodec codec, ApiRequest request)
    {
        try
        {
            var packed = request.Header(ApiHeaders.Gzip) != null;
            return codec.Decode(
                Messages.Create(Name)!,
                request.Body,
                packed,
                Entry.gzip ? BodyCodec.MaxBytes : SmallBody,
                MostFields
            );
        }
        catch (Exception error) when (error is InvalidDataException or InvalidProtocolBufferException)
        {
            throw Refusal.Bad("body");
        }
    }
}
