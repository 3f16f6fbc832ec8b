namespace Engine;

/// <summary>The pieces from First to before End; all but Width and Scale in the text's units.</summary>
internal struct TextLine
{
    public int First;
    public int End;

    /// <summary>Where the shown pieces end, if "…" stands for the others.</summary>
    public int CutAt;

    /// <summary>Without spaces at the end; as a part of the font size.</summary>
    public float Width;

    /// <summary>The largest letters' size, as a part of the font size.</summary>
    public float Scale;
    public float X;
    public float Baseline;

    public readonly bool IsCut => CutAt < End;
}
