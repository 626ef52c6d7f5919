/*
 * Lets a sender raise an event from a name and up to five loose values without building the event
 * object itself. The number of arguments picks the overload, which wraps them in the CommonEvent
 * class with as many type parameters and hands that to the dispatcher's queue.
 */
namespace Game.Frame;

// Each queues the event, as EventDispatcher.Queue does, and answers whether anybody listens.
public partial class CommonEvent
{
    public static bool DispatchEvent(string type) => EventDispatcher.Queue(new CommonEvent(type));

    /// <summary>
    /// T is inferred from the declared type of the argument, not from the object in it: a string
    /// held in an object variable goes out as an event of object. A bare null needs the type
    /// written out.
    /// </summary>
    public static bool DispatchEvent<T>(string type, T data) => EventDispatcher.Queue(new CommonEvent<T>(type, data));

    public static bool DispatchEvent<T1, T2>(string type, T1 data1, T2 data2) =>
        EventDispatcher.Queue(new CommonEvent<T1, T2>(type, data1, data2));

    public static bool DispatchEvent<T1, T2, T3>(string type, T1 data1, T2 data2, T3 data3) =>
        EventDispatcher.Queue(new CommonEvent<T1, T2, T3>(type, data1, data2, data3));

    public static bool DispatchEvent<T1, T2, T3, T4>(string type, T1 data1, T2 data2, T3 data3, T4 data4) =>
        EventDispatcher.Queue(new CommonEvent<T1, T2, T3, T4>(type, data1, data2, data3, data4));

    public static bool DispatchEvent<T1, T2, T3, T4, T5>(string type, T1 data1, T2 data2, T3 data3, T4 data4, T5 data5) =>
        EventDispatcher.Queue(new CommonEvent<T1, T2, T3, T4, T5>(type, data1, data2, data3, data4, data5));
}

/// <summary>An event with four values.</summary>
public sealed class CommonEvent<T1, T2, T3, T4>(string type, T1 data1, T2 data2, T3 data3, T4 data4)
    : EventWith<T1, T2, T3, T4>(type, data1, data2, data3, data4);
