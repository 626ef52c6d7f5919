namespace Sdk.Core;

/// <summary>A row of a table that is found by its record class. Public fields are the columns, letter case included.</summary>
public abstract class TableBase
{
    public virtual int GetID() => 0;
}
