namespace Game.Frame;

/// <summary>
/// An event that also has its values in members of their types. Its own class has none; the others have one to five.
/// </summary>
public partial class CommonEvent(string type, params object?[] datas) : BaseEvent(type, datas);

public sealed class CommonEvent<T>(string type, T data) : CommonEvent(type, [data])
{
    public T Data { get; } = data;
}

public sealed class CommonEvent<T1, T2>(string type, T1 data1, T2 data2) : CommonEvent(type, data1, data2)
{
    public T1 Data1 { get; } = data1;

    public T2 Data2 { get; } = data2;
}

public sealed class CommonEvent<T1, T2, T3>(string type, T1 data1, T2 data2, T3 data3) : CommonEvent(type, data1, data2, data3)
{
    public T1 Data1 { get; } = data1;

    public T2 Data2 { get; } = data2;

    public T3 Data3 { get; } = data3;
}

public sealed class CommonEvent<T1, T2, T3, T4, T5>(string type, T1 data1, T2 data2, T3 data3, T4 data4, T5 data5)
    : CommonEvent(type, data1, data2, data3, data4, data5)
{
    public T1 Data1 { get; } = data1;

    public T2 Data2 { get; } = data2;

    public T3 Data3 { get; } = data3;

    public T4 Data4 { get; } = data4;

    public T5 Data5 { get; } = data5;
}
