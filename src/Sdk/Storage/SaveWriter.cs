using System.Buffers;
using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Sdk.Storage;

/// <summary>Writes records as compact JSON.</summary>
public sealed class SaveWriter : RecordFields
{
    private readonly bool writesNulls;

    /// <summary>Writes into the buffer; fields without a value are left out unless <paramref name="nulls"/> is set.</summary>
    public SaveWriter(IBufferWriter<byte> buffer, bool nulls)
    {
        writesNulls = nulls;
        Json = new(buffer, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true });
    }

    /// <summary>The writer below.</summary>
    public Utf8JsonWriter Json { get; }

    /// <inheritdoc/>
    public override void Value<T>(string name, ref T value, bool force)
    {
        if (value == null && !writesNulls)
            return;
        Json.WritePropertyName(name);
        Item(value);
    }

    /// <inheritdoc/>
    public override void Part(string name, ISaved part)
    {
        Json.WritePropertyName(name);
        part.Write(this);
    }

    /// <summary>Writes one value without a name.</summary>
    public void Item<T>(T value)
    {
        // The compiler keeps only the branch for T, so that nothing is boxed.
        if (typeof(T) == typeof(int))
            Json.WriteNumberValue((int)(object)value!);
        else if (typeof(T) == typeof(bool))
            Json.WriteBooleanValue((bool)(object)value!);
        else if (typeof(T) == typeof(long))
            Json.WriteNumberValue((long)(object)value!);
        else if (typeof(T) == typeof(ulong))
            Json.WriteNumberValue((ulong)(object)value!);
        else if (typeof(T) == typeof(uint))
            Json.WriteNumberValue((uint)(object)value!);
        else if (typeof(T) == typeof(float))
            Fraction((float)(object)value!);
        else if (typeof(T) == typeof(double))
            Fraction((double)(object)value!);
        else if (value is ISaved part)
            part.Write(this);
        else
            Json.WriteStringValue((string?)(object?)value);
    }

    /// <summary>Writes the shortest text that gives the same number when read, always with a point or an exponent.</summary>
    private void Fraction<T>(T value)
        where T : INumberBase<T>
    {
        if (!T.IsFinite(value))
            value = T.Zero;
        Span<byte> text = stackalloc byte[40];
        value.TryFormat(text, out var length, "R", CultureInfo.InvariantCulture);
        if (text[..length].IndexOfAny(".E"u8) < 0)
        {
            ".0"u8.CopyTo(text[length..]);
            length += 2;
        }
        Json.WriteRawValue(text[..length], true);
    }
}
