namespace Game.Frame;

/// <summary>
/// An event that also has its values in members of their types. Its own class has none; the others have one to five.
/// </summary>
public partial class CommonEvent(string type, params object?[] datas) : BaseEvent(type, datas)
{
    protected T Get<T>(int at) => (T)datas![at]!;

    protected void Set(int at, object? value) => datas![at] = value;
}

public sealed class CommonEvent<T>(string type, T data) : CommonEvent(type, [data])
{
    public T Data
    {
        get => Get<T>(0);
        set => Set(0, value);
    }
}

public sealed class CommonEvent<T1, T2>(string type, T1 data1, T2 data2) : EventWith<T1, T2>(type, data1, data2);

public sealed class CommonEvent<T1, T2, T3>(string type, T1 data1, T2 data2, T3 data3)
    : EventWith<T1, T2, T3>(type, data1, data2, data3);

public sealed class CommonEvent<T1, T2, T3, T4, T5>(string type, T1 data1, T2 data2, T3 data3, T4 data4, T5 data5)
    : EventWith<T1, T2, T3, T4>(type, data1, data2, data3, data4, data5)
{
    public T5 Data5
    {
        get => Get<T5>(4);
        set => Set(4, value);
    }
}

/// <summary>The first values of an event that has these or more.</summary>
public abstract class EventWith<T1, T2>(string type, params object?[] datas) : CommonEvent(type, datas)
{
    public T1 Data1
    {
        get => Get<T1>(0);
        set => Set(0, value);
    }

    public T2 Data2
    {
        get => Get<T2>(1);
        set => Set(1, value);
    }
}

/// <inheritdoc cref="EventWith{T1,T2}"/>
public abstract class EventWith<T1, T2, T3>(string type, params object?[] datas) : EventWith<T1, T2>(type, datas)
{
    public T3 Data3
    {
        get => Get<T3>(2);
        set => Set(2, value);
    }
}

/// <inheritdoc cref="EventWith{T1,T2}"/>
public abstract class EventWith<T1, T2, T3, T4>(string type, params object?[] datas) : EventWith<T1, T2, T3>(type, datas)
{
    public T4 Data4
    {
        get => Get<T4>(3);
        set => Set(3, value);
    }
}
