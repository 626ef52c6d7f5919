/*
 * Edits single values: numbers, texts, enumerations, times and delegates. Most types follow one
 * path: InspectSelf draws a field with the present value, turns what comes back into the same type
 * and passes it to ApplyValueIfNotEqual, whose result reports the edit. Input that cannot be
 * parsed as a time or a long number leaves the old value. Dates and Unix time stamps also have
 * children, where the raw number behind the shown date is edited. Delegates are displayed without
 * being replaced.
 */
using System.Globalization;

namespace Game.Debug;

/// <summary>
/// The arms of the switch have object as their common type, so each result is boxed as the type it
/// was cast to. Without the casts a byte would come back as an int, and writing it into its field
/// would fail. A type without an arm, such as decimal, throws.
/// </summary>
public sealed class PrimitiveVisualizer : VisualizerBase
{
    /// <summary>
    /// The casts wrap instead of throwing: 300 typed for a byte becomes 44, and -1 for a ushort
    /// becomes 65535. A char takes the first character typed and keeps its old value when the text
    /// is empty.
    /// </summary>
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        ApplyValueIfNotEqual(
            ref data,
            unchecked(
                data switch
                {
                    null => GUITools.TextField(name, null),
                    bool value => GUITools.Toggle(name, value),
                    byte value => (byte)GUITools.IntField(name, value),
                    sbyte value => (sbyte)GUITools.IntField(name, value),
                    short value => (short)GUITools.IntField(name, value),
                    ushort value => (ushort)GUITools.IntField(name, value),
                    int value => GUITools.IntField(name, value),
                    uint value => (uint)GUITools.LongField(name, value),
                    long value => Parsed(name, value),
                    ulong value => Parsed(name, value),
                    nint or nuint => Shown(name, data),
                    char value => GUITools.TextField(name, value.ToString()) is [var first, ..] ? first : value,
                    float value => GUITools.FloatField(name, value),
                    double value => GUITools.DoubleField(name, value),
                    _ => throw new NotImplementedException(data.GetType().Name),
                }
            )
        );

    // What is no number leaves the old value. The fields of the shorter numbers make it 0.
    private static T Parsed<T>(string name, T value)
        where T : struct, INumber<T>
    {
        // Written and read in the invariant culture, so an untouched number parses back to itself
        // on any system. A number out of range, such as -1 for a ulong, fails to parse and the old
        // value stays.
        var typed = GUITools.TextField(name, value.ToString(null, CultureInfo.InvariantCulture));
        return T.TryParse(typed, CultureInfo.InvariantCulture, out var number) ? number : value;
    }

    // Whatever is typed, an address stays as it is.
    private static object Shown(string name, object value)
    {
        GUITools.TextField(name, $"{value}");
        return value;
    }
}

public sealed class StringVisualizer : VisualizerBase
{
    public override bool HasCustomCreator(Type type, IMark? mark) => true;

    /// <summary>
    /// A string has no constructor without parameters, so the general way of creating an instance
    /// would fail.
    /// </summary>
    public override object CustomCreateInstance(Type type, IMark? mark) => "";

    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        ApplyValueIfNotEqual(ref data, GUITools.TextField(name, (string?)data));
}

public sealed class EnumVisualizer : VisualizerBase
{
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type)
    {
        // Null or a value that is no enumeration draws nothing.
        if (data is not Enum value)
            return false;
        // Values marked with Flags can be combined, so they get a field that allows several
        // choices at once.
        var isMask = value.GetType().IsDefined(typeof(FlagsAttribute), false);
        var edited = isMask ? GUITools.EnumMaskField(name, value) : GUITools.EnumPopup(name, value);
        return ApplyValueIfNotEqual(ref data, edited);
    }
}

public sealed class TimeSpanVisualizer : VisualizerBase
{
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type)
    {
        // The format "c" is the same in every culture and can be read back by the parse below. One
        // day and two hours are shown as 1.02:00:00, and a bare 5 is read as five days.
        var typed = GUITools.TextField(name, ((TimeSpan)data!).ToString("c"));
        if (!TimeSpan.TryParse(typed, CultureInfo.InvariantCulture, out var time))
            return false;
        return ApplyValueIfNotEqual(ref data, time);
    }
}

public sealed class DateTimeVisualizer : VisualizerBase
{
    public static readonly DateTime CTIME_BEGIN = DateTime.UnixEpoch;

    /// <summary>
    /// ToUniversalTime treats a time of unspecified kind as local. Fractions are cut off, so 1.9
    /// seconds after the start give 1, and times before 1970 give the message.
    /// </summary>
    public static string ToUnixTimestampString(DateTime time) =>
        time.ToUniversalTime() - CTIME_BEGIN is { Ticks: >= 0 } since
            ? $"{(long)since.TotalSeconds}"
            : "[Bad date: Under 1970 UTC]";

    public override string GetLabelPostfix(Inspector inspector, object? data, Type? type) => $" {((DateTime)data!).Kind}";

    public override bool HasChildren() => true;

    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type)
    {
        var time = (DateTime)data!;
        var shown = time.ToString(CultureInfo.CurrentCulture);
        var typed = GUITools.TextField(shown);
        // Untouched text must not be parsed: the shown format leaves out fractions of a second, so
        // the result would differ from the old time and count as an edit.
        if (typed == shown || !DateTime.TryParse(typed, CultureInfo.CurrentCulture, out var parsed))
            return false;
        // Parsing a text without a zone gives an unspecified kind, so the old kind is put back.
        return ApplyValueIfNotEqual(ref data, DateTime.SpecifyKind(parsed, time.Kind));
    }

    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        var time = (DateTime)data;
        GUITools.LabelField("Unix Time Stamp", ToUnixTimestampString(time));
        var ticks = GUITools.LongField("Ticks", time.Ticks);
        var kind = (DateTimeKind)GUITools.EnumPopup("Kind", time.Kind);
        // The constructor of DateTime throws for ticks outside this range, so such an entry is
        // dropped, together with a kind chosen in the same pass.
        if (ticks < 0 || ticks > DateTime.MaxValue.Ticks)
            return false;
        // Dates of different kinds count as equal.
        return ApplyValueIfNotEqual(ref data, new DateTime(ticks, kind)) || kind != time.Kind;
    }
}

/// <summary>
/// The value is a boxed int that counts seconds from the start of 1970 in UTC; a negative one lies
/// before it.
/// </summary>
public sealed class UnixTimeStampVisualizer : VisualizerBase
{
    public static readonly DateTime CTIME_BEGIN = DateTime.UnixEpoch;

    public override string GetLabelPostfix(Inspector inspector, object? data, Type? type) =>
        $" [{Engine.Host.Zone.StandardName}]";

    public override bool HasChildren() => true;

    /// <summary>
    /// ConvertTimeFromUtc throws for a time of local kind. CTIME_BEGIN is UTC, and AddSeconds keeps
    /// that. With a zone two hours ahead of UTC at that time, 0 is shown as 01/01/1970 02:00:00.
    /// </summary>
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        Tell(
            TimeZoneInfo
                .ConvertTimeFromUtc(CTIME_BEGIN.AddSeconds((int)data!), Engine.Host.Zone)
                .ToString(CultureInfo.InvariantCulture)
        );

    /// <summary>
    /// The date above is text for reading; an edit is made here, on the seconds themselves.
    /// </summary>
    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type) =>
        ApplyValueIfNotEqual(ref data, GUITools.IntField("Unix Time Stamp", (int)data));
}

public sealed class MulticastDelegateVisualizer : VisualizerBase
{
    public override bool HasChildren() => true;

    /// <summary>
    /// A null delegate tells nothing, and its children are skipped as well.
    /// </summary>
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        data is Delegate && Tell("");

    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        if (data is not Delegate call)
            return false;
        inspector.Inspect("Method", path + ".Method", call.Method);
        // A delegate to a static method usually has no target, and the label then goes without a
        // type name.
        inspector.Inspect(
            call.Target is { } target ? $"Target[{target.GetType().Name}]" : "Target",
            path + ".Target",
            call.Target
        );
        // The list of a single call holds only the call itself.
        foreach (var (index, entry) in call.GetInvocationList().Index())
            if (entry != call)
                inspector.Inspect($"{index}", $"{path}.{index}", entry);
        // The delegate itself is never replaced here, so its holder has nothing to write back,
        // even after an edit inside the target.
        return false;
    }
}
