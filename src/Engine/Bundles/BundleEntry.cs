namespace Engine;

/// <summary>A line of a bundle's table: an asset, what it refers to, and where its bytes lie behind the table.</summary>
internal sealed record BundleEntry(string Name, string Kind, string[] References, long Offset, int Length)
{
    public static BundleEntry Read(BinaryReader reader)
    {
        var name = reader.ReadString();
        var kind = reader.ReadString();
        var references = new string[reader.ReadUInt16()];
        for (var i = 0; i < references.Length; i++)
            references[i] = reader.ReadString();
        return new BundleEntry(name, kind, references, reader.ReadInt64(), reader.ReadInt32());
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Name);
        writer.Write(Kind);
        writer.Write(checked((ushort)References.Length));
        foreach (var reference in References)
            writer.Write(reference);
        writer.Write(Offset);
        writer.Write(Length);
    }
}
