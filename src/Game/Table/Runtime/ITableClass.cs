namespace Quarnel;

/// <summary>What the loader asks of every table.</summary>
public interface ITableClass
{
    static abstract void Load(string csv);

    static abstract IReadOnlyList<object> Rows { get; }
}

/// <summary>A row that is found by its key. The static members say how the table's file is laid out.</summary>
public interface ITableClass<TKey> : ITableClass
{
    TKey __key__ { get; }

    /// <summary>Which line names the columns, from 0 and without blank lines.</summary>
    static virtual int __header_row__ => 1;

    /// <summary>The file holds a record in each column in place of each line.</summary>
    static virtual bool __is_vertical_table__ => false;
}
