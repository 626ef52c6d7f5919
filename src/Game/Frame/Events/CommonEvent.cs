namespace Game.Frame;

/// <summary>An event without values.</summary>
public partial class CommonEvent(string type) : BaseEvent(type);

/// <summary>An event with one value.</summary>
public sealed class CommonEvent<T>(string type, T data) : CommonEvent(type)
{
    public T Data { get; } = data;

    internal override object?[] Values => [Data];
}

/// <summary>An event with two values.</summary>
public sealed class CommonEvent<T1, T2>(string type, T1 data1, T2 data2) : CommonEvent(type)
{
    public T1 Data1 { get; } = data1;

    public T2 Data2 { get; } = data2;

    internal override object?[] Values => [Data1, Data2];
}

/// <summary>An event with three values.</summary>
public sealed class CommonEvent<T1, T2, T3>(string type, T1 data1, T2 data2, T3 data3) : CommonEvent(type)
{
    public T1 Data1 { get; } = data1;

    public T2 Data2 { get; } = data2;

    public T3 Data3 { get; } = data3;

    internal override object?[] Values => [Data1, Data2, Data3];
}
