/// <summary>Chooses how many columns make the most even rows.</summary>
public static class ItemLayoutCalculator
{
    /// <param name="totalItemNum">The number of cells.</param>
    /// <param name="columnNum">The most columns.</param>
    /// <param name="columnMinLimit">The fewest columns.</param>
    /// <param name="lineMaxLimit">The most full rows.</param>
    public static int Calc(int totalItemNum, int columnNum, int columnMinLimit, int lineMaxLimit)
    {
        if (totalItemNum < 1 || columnNum < columnMinLimit)
            return columnNum;
        var tried = new List<(int Column, int Line, int Gap)>();
        for (var column = columnNum; column >= columnMinLimit; column--)
        {
            var (line, rest) = Math.DivRem(totalItemNum, column);
            tried.Add((column, line, column - rest));
            if (line > lineMaxLimit)
                break;
            if (line == 0 || rest == 0)
                return column;
        }

        return tried.MinBy(way => (way.Line, way.Gap)).Column;
    }
}
