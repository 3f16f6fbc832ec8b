using System.Collections;
using System.Numerics;

namespace Server.Battle.Rules;

/// <summary>
/// A set of one side's tiles. 1 to 3 are the front row, 4 to 6 the middle and 7 to 9 the back; each column faces the other side's column of the same numbers.
/// </summary>
internal readonly record struct Tiles(int Bits) : IReadOnlyList<int>
{
    public const int Width = 3;
    public const int Rows = 3;
    public const int Last = Width * Rows;

    public static Tiles None => default;

    public static Tiles All => new(0b111_111_111_0);

    public bool IsEmpty => Bits == 0;

    public int Count => BitOperations.PopCount((uint)Bits);

    public int First => BitOperations.TrailingZeroCount(Bits);

    public int this[int index] => index == 0 ? First : Without(First)[index - 1];

    public static Tiles operator &(Tiles left, Tiles right) => new(left.Bits & right.Bits);

    public static Tiles operator |(Tiles left, Tiles right) => new(left.Bits | right.Bits);

    public static Tiles Only(int tile) => new(1 << tile);

    /// <summary>0 is the front.</summary>
    public static int RowOf(int tile) => (tile - 1) / Width;

    public static Tiles Row(int row) => new(0b111_0 << (row * Width));

    public static Tiles ColumnOf(int tile) => new(0b001_001_001_0 << ((tile - 1) % Width));

    /// <summary>Left, right, before and behind; never diagonal.</summary>
    public static Tiles Beside(int tile)
    {
        var bit = 1 << tile;
        return (new Tiles(bit << 1 | bit >> 1) & Row(RowOf(tile))) | (new Tiles(bit << Width | bit >> Width) & All);
    }

    public bool Contains(int tile) => tile is >= 1 and <= Last && (Bits & 1 << tile) != 0;

    public bool Overlaps(Tiles other) => (Bits & other.Bits) != 0;

    public Tiles Without(int tile) => new(Bits & ~(1 << tile));

    /// <summary>The foremost row that holds any of these tiles, as far as it does.</summary>
    public Tiles FirstRow() => IsEmpty ? None : this & Row(RowOf(First));

    public Enumerator GetEnumerator() => new(Bits);

    IEnumerator<int> IEnumerable<int>.GetEnumerator() => Enumerable.Range(1, Last).Where(Contains).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<int>)this).GetEnumerator();

    public override string ToString() => string.Join(' ', this);

    public struct Enumerator(int bits)
    {
        private int left = bits;

        public int Current { get; private set; }

        public bool MoveNext()
        {
            if (left == 0)
                return false;
            Current = BitOperations.TrailingZeroCount(left);
            left &= left - 1;
            return true;
        }
    }
}
