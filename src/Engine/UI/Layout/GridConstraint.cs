namespace Engine;

public enum GridConstraint
{
    /// <summary>As many as find room.</summary>
    Flexible,
    FixedColumns,
    FixedRows,
}
