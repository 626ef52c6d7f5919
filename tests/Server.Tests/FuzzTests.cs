/*
 * Sends a hundred thousand random requests straight to the server's Handle, nearly all with the
 * token of one player, and checks that none ends in UnknownError and that another player's save
 * and payments stay as they were. Each round picks an endpoint, builds a body with Noise or Wild,
 * may pack and damage it, and encrypts it. Mostly now and then swaps the method, token or address
 * for one of the words. The helpers share one Random, so an added or moved draw changes the
 * requests after it.
 */
using System.Collections;
using System.Text;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Server.Tests;

public sealed class FuzzTests
{
    /// <summary>
    /// The fixed seed gives the same sequence of draws in each run, so a failure can be met again.
    /// </summary>
    private readonly Random random = new(11);
    private readonly List<string> words =
    [
        "",
        "{}",
        "1",
        "-1",
        "99999999999999999999",
        "'; DROP TABLE players; --",
        "../../x",
        "\0",
        "jpg",
        "social..",
        "😀",
        new('x', 300),
    ];

    /// <summary>A third each: noise, messages with wild values, and such messages cut or with a bit turned.</summary>
    [Fact]
    public void RandomAndDamagedRequestsNeverMakeTheServerFailOrTouchAnotherPlayer()
    {
        using var world = new World();
        var victim = world.Friend("Ann");
        var attacker = world.Friend("Eve");
        var save = new Profile { Json = """{"coins":5}""", Version = 1 };
        victim.Do(new CCreateProfile { Profile = save });
        // This payment is prepared but not verified, so it is not listed as unfulfilled; the last
        // assertion notices if a request of the attacker gets it verified.
        var payment = victim.Ask<SPreparePayment>(new CPreparePayment { ProductId = "1" }).Payment.PaymentId;
        // With the victim's real ids and a validly written receipt among the words, wild requests
        // can hit an existing account or payment instead of failing on unknown ids alone.
        words.AddRange([
            payment,
            victim.Login.FacebookId,
            $"{victim.Login.PlayerId}",
            new StandInReceipt("1", "1", "1").Write(World.Secret),
        ]);
        var endpoints = APIConfig.APIEntries.ToArray();
        var key = Encoding.UTF8.GetBytes(World.Secret);

        for (var n = 0; n < 100_000; n++)
        {
            var (name, entry) = endpoints[random.Next(endpoints.Length)];
            var isNoise = n % 3 == 0;
            var isDamaged = n % 3 == 2;
            // For noise this sets only the header, so the server is told to unpack bytes that were
            // not packed.
            var packed = random.Next(8) == 0;
            var body = isNoise ? Noise() : Wild(Messages.Create(name)!).ToByteArray();
            if (packed && !isNoise)
                body = BodyCodec.Gzip(body);
            // A message without set fields has no bytes, and Damage would then index into an empty
            // array.
            if (isDamaged && body.Length > 0)
                body = Damage(body);
            var headers = new Dictionary<string, string?>
            {
                [ApiHeaders.Method] = Mostly(entry.method),
                [ApiHeaders.Token] = Mostly(attacker.Login.Token),
                [ApiHeaders.Gzip] = packed ? "1" : null,
            };

            var reply = world.Server.Handle(
                new("POST", "", Mostly(entry.uri), headers.GetValueOrDefault, RC4.Encrypt(key, body))
            );

            var code = (ErrorCode)int.Parse(reply.Headers[ApiHeaders.Errno]);
            Assert.False(code == ErrorCode.UnknownError, world.Log.FirstOrDefault());
            if (code != ErrorCode.Success)
                continue;
            // Damage may leave a sound message; what is none must not succeed.
            Device.Codec.Decode(Messages.Create(name)!, RC4.Encrypt(key, body), packed);
            // These took the attacker's own account away.
            if (name is nameof(CDeleteAccount) or nameof(CUnbindFacebook))
                attacker = world.Friend("Eve");
        }

        Assert.Equal(save, victim.Ask<SGetProfile>(new CGetProfile { OldVersion = 1 }).Profile);
        Assert.Empty(victim.Ask<SListUnfulfilledPayments>(new CListUnfulfilledPayments()).Payments);
    }

    private string Word() => words[random.Next(words.Count)];

    private string Mostly(string right) => random.Next(30) == 0 ? Word() : right;

    private byte[] Noise()
    {
        var bytes = new byte[random.Next(200)];
        random.NextBytes(bytes);
        return bytes;
    }

    /// <summary>
    /// Yields either a turned bit or a cut, not both: with ten bytes and at = 3, the result is all
    /// ten with a bit changed in the fourth, or the first three untouched. A cut at 0 leaves an
    /// empty body.
    /// </summary>
    private byte[] Damage(byte[] bytes)
    {
        var at = random.Next(bytes.Length);
        bytes[at] ^= (byte)(1 << random.Next(8));
        return random.Next(2) == 0 ? bytes : bytes[..at];
    }

    private IMessage Wild(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InFieldNumberOrder().Where(_ => random.Next(4) > 0))
        {
            // Maps must be tested first, since a map field also counts as repeated but is no
            // IList. Field 2 of the entry type describes the map's value; the key is a word, so
            // this works for string keys.
            if (field.IsMap)
                ((IDictionary)field.Accessor.GetValue(message))[Word()] = Value(field.MessageType.Fields[2]);
            else if (field.IsRepeated)
                for (var n = random.Next(4); n > 0; n--)
                    ((IList)field.Accessor.GetValue(message)).Add(Value(field));
            else
                field.Accessor.SetValue(message, Value(field));
        }
        return message;
    }

    private object Value(FieldDescriptor field)
    {
        // Half of the numbers lie from -1 to 2, near the usual limits, the others anywhere in the
        // range of long. The casts below keep the low bits, so -1 becomes 4294967295 as UInt32. An
        // enum field takes the last arm and can get a number that it does not declare.
        var number = random.Next(2) == 0 ? random.Next(-1, 3) : random.NextInt64(long.MinValue, long.MaxValue);
        return field.FieldType switch
        {
            FieldType.String => Word(),
            FieldType.Bytes => ByteString.CopyFrom(Noise()),
            FieldType.Bool => number > 0,
            FieldType.Float => (float)number,
            FieldType.UInt32 => (uint)number,
            FieldType.UInt64 => (ulong)number,
            FieldType.Int64 => number,
            FieldType.Message => Wild(field.MessageType.Parser.ParseFrom(ByteString.Empty)),
            _ => (int)number,
        };
    }
}
