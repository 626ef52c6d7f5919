using Google.Protobuf;

namespace Server.Calls;

/// <summary>One endpoint and who answers it.</summary>
internal sealed record Route(string Name, APIEntry Entry, Func<Call, IMessage, IMessage> Answer)
{
    // The largest body of an endpoint that accepts no packed ones: only saves, pictures and batches of events are ever long.
    private const int SmallBody = 64 << 10;

    // Limits the fields of a message, where each element of a list counts. The game's longest list is a batch of 128 events.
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
