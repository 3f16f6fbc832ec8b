namespace Engine;

/// <summary>A piece of a side with the texture's places at its ends.</summary>
internal readonly record struct PicturePiece(float From, float To, float UvFrom, float UvTo)
{
    /// <summary>The part of the piece that lies between two points; empty where there is none.</summary>
    public PicturePiece Within(float least, float most)
    {
        var from = Math.Clamp(least, From, To);
        var to = Math.Clamp(most, from, To);
        if (from == From && to == To)
            return this;
        var uvPerUnit = To > From ? (UvTo - UvFrom) / (To - From) : 0;
        return new PicturePiece(from, to, UvFrom + (from - From) * uvPerUnit, UvFrom + (to - From) * uvPerUnit);
    }
}
