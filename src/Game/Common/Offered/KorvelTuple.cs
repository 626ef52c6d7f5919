namespace Game.Common;

/// <summary>Two values in one object, so that all its users see changes.</summary>
public class KorvelTuple<T1, T2>(T1 item1, T2 item2)
{
    public T1 Item1 = item1;
    public T2 Item2 = item2;
}

/// <summary>Three values in one object.</summary>
public sealed class KorvelTuple<T1, T2, T3>(T1 item1, T2 item2, T3 item3) : KorvelTuple<T1, T2>(item1, item2)
{
    public T3 Item3 = item3;
}
